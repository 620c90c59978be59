namespace Game.Economy.Career;

/// <summary>The ladder of jobs and the income that the current one pays.</summary>
public interface IJobsService : IService
{
    ReadOnlyReactiveProperty<JobPrototype?> CurrentJob { get; }

    /// <summary>Money for each income cycle with all skills, before happiness and boosters.</summary>
    ReadOnlyReactiveProperty<double> TotalIncome { get; }

    /// <summary>The id of each job that is taken.</summary>
    Observable<string> JobOpened { get; }

    /// <summary>Set when a job is taken, cleared by the next level-up.</summary>
    bool JobOpenedAfterLevelUp { get; set; }

    /// <summary>Whether the player has no job yet.</summary>
    bool IsFirstJob();

    bool IsJobOpenPossible(JobPrototype job);
    void OpenJob(JobPrototype job);
    JobPrototype GetJob(string id);
    JobPrototype? GetNextJob();

    /// <summary>Whether there is a next job and the player has what it requires.</summary>
    bool CanTakeNextJob => GetNextJob() is { } next && IsJobOpenPossible(next);

    /// <summary>The current job and all below it, from the first on.</summary>
    IReadOnlyList<JobPrototype> GetUnlockedJobs();

    bool IsJobUnlocked(string id);
    bool SkillsMaxed(JobPrototype job);

    /// <summary>Whether a skill of an unlocked job has a level left that the player can pay for.</summary>
    bool SkillUgradePossible();

    /// <summary>Whether <see cref="ISkillService.IsNeedMoneyForSkillUpgrade"/> holds for a skill of an unlocked job.</summary>
    bool InsufficientMoneyForSkillUpgrade();

    bool InsufficientRespectForNextJob();
}
