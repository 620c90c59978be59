using System.Globalization;

namespace Game.Economy.Career;

/// <inheritdoc cref="IJobsService"/>
public sealed partial class JobsService(ResourceService resources) : IJobsService, IAutoPersistent, IResetable
{
    private const string NoJob = "empty";

    private readonly Subject<string> _jobOpened = new();
    private readonly ReactiveProperty<JobPrototype?> _currentJob = new();
    private readonly ReactiveProperty<double> _totalIncome = new();

    [Persistent] private string _currentJobId = NoJob;
    private JobPrototype[] _unlocked = [];

    public ReadOnlyReactiveProperty<JobPrototype?> CurrentJob => _currentJob;
    public ReadOnlyReactiveProperty<double> TotalIncome => _totalIncome;
    public Observable<string> JobOpened => _jobOpened;
    public bool JobOpenedAfterLevelUp { get; set; }

    [Inject] private ISkillService Skills { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    private JobPrototype[] Ladder =>
        field ??= [.. resources.JobsPrototype.Data.Values.Where(job => RungOf(job.ID) > 0).OrderBy(job => RungOf(job.ID))];

    public Task OnSaveLoaded()
    {
        // Leaves _currentJobId unchanged, because its row may be missing only until the table is repaired.
        UnlockUpTo(_currentJobId);
        Analytics.JobId = _currentJob.Value?.ID ?? "0";
        CurrentJob.Subscribe(_ => RefreshIncome());
        Skills.OnSkillUpdated.Subscribe(_ => RefreshIncome());
        return Task.CompletedTask;
    }

    public Task Reset()
    {
        MakeCurrent(NoJob);
        return Task.CompletedTask;
    }

    public bool IsFirstJob() => _currentJob.Value is null;

    public bool IsJobOpenPossible(JobPrototype job) =>
        Player.Knowledge.Value >= job.RequiresKnowledge && Player.Respect.Value >= job.RequiresRespect;

    public void OpenJob(JobPrototype job)
    {
        if (!IsJobOpenPossible(job))
        {
            Log.Error($"Job not possible {job.ID}");
            return;
        }

        JobOpenedAfterLevelUp = true;
        Take(job);
        Analytics.JobId = job.ID;
        Analytics.LogJobAccepted(job.ID);
    }

    public JobPrototype GetJob(string id) => resources.JobsPrototype.Get(id);

    public JobPrototype? GetNextJob() => _unlocked.Length < Ladder.Length ? Ladder[_unlocked.Length] : null;

    public IReadOnlyList<JobPrototype> GetUnlockedJobs() => _unlocked;

    public bool IsJobUnlocked(string id)
    {
        foreach (var job in _unlocked)
        {
            if (job.ID == id) return true;
        }

        return false;
    }

    public bool SkillsMaxed(JobPrototype job) => Skills.IsAllSkillResearchBy(job.ID);

    public bool SkillUgradePossible() => UnlockedSkills().Any(skill => Skills.IsSkillUpgradePossible(skill.ID));

    public bool InsufficientMoneyForSkillUpgrade() => UnlockedSkills().Any(Skills.IsNeedMoneyForSkillUpgrade);

    public bool InsufficientRespectForNextJob() => Player.Respect.Value < GetNextJob()?.RequiresRespect;

    private static int RungOf(string id) => int.TryParse(id, CultureInfo.InvariantCulture, out var rung) ? rung : 0;

    private IEnumerable<SkillPrototype> UnlockedSkills() => _unlocked.SelectMany(job => Skills.GetSkillPrototypesBy(job.ID));

    // If the table no longer has a job of a saved id, the player gets the highest job below it.
    private void UnlockUpTo(string id)
    {
        _unlocked = [.. Ladder.TakeWhile(job => RungOf(job.ID) <= RungOf(id))];
        _currentJob.Value = _unlocked.LastOrDefault();
    }

    private void Take(JobPrototype job)
    {
        MakeCurrent(job.ID);
        _jobOpened.OnNext(job.ID);
    }

    private void MakeCurrent(string id)
    {
        UnlockUpTo(id);
        _currentJobId = _currentJob.Value?.ID ?? NoJob;
    }

    private void RefreshIncome() =>
        _totalIncome.Value = _currentJob.Value is { BaseMoneyIncome: var income } ? income + income * Skills.GetTotalSkillsBonus() : 0;
}
