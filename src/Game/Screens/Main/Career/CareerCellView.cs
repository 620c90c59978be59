namespace Game.Screens.Main.Career;

/// <summary>One job in the list: a name, the card to apply for it, or the current or a former job with its skills.</summary>
public sealed partial class CareerCellView() : ShiftingCell<JobPrototype, CareerCellView.JobState>(speed: 1500)
{
    private JobPrototype _job = null!;

    /// <summary>The state of a job relative to the player's current one.</summary>
    public enum JobState { Finished, Current, Next, Locked }

    public bool IsCurrentJob => Form == JobState.Current;

    public bool IsLowest { set => _line.IsFoot = value; }

    public override float TargetHeightInPixels => _cellContent.Height;

    [Inject] private IJobsService Jobs { get; set; } = null!;
    [Inject] private ISkillService Skills { get; set; } = null!;

    public override void ClearCollectors()
    {
        base.ClearCollectors();
        _jobCell?.ClearCollectors();
        foreach (var skill in _skills.Instances) skill.ClearCollectors();
    }

    public override void Portion(LerpData ld)
    {
        base.Portion(ld);
        for (var i = 0; i < _skills.Count; i++) _skills.Instances[i].Portion(ld);
    }

    public override void Lerp(LerpData ld, bool canSkipLerp)
    {
        for (var i = 0; i < _skills.Count; i++) _skills.Instances[i].Lerp(ld, canSkipLerp);

        // The skill cells have just changed their heights, so the target height is calculated again before this cell follows it.
        if (canSkipLerp || ld.Done) base.Portion(ld);
        base.Lerp(ld, canSkipLerp);
        _unfolding.Enabled = GameObject.Height < TargetHeightInPixels - 1;
    }

    protected override void FillInternal(JobPrototype job, ViewContext context)
    {
        _job = job;
        Name = $"Job {job.ID}";
        ChangeTo(
            job.ID == Jobs.GetNextJob()?.ID ? JobState.Next
            : job.ID == Jobs.CurrentJob.CurrentValue?.ID ? JobState.Current
            : Jobs.IsJobUnlocked(job.ID) ? JobState.Finished
            : JobState.Locked);
    }

    protected override void ShowForm()
    {
        _jobTitle.Words = new LocalizationConst(_job.Name);
        ApplyLook(Form);
        if (Form == JobState.Next) JobCell.Fill(_job, ViewContexCurrent);
        if (Form == JobState.Current) JobCurrentCell.Fill(_job, ViewContexCurrent);

        _skills.Show(_skills.Active ? Skills.GetSkillPrototypesBy(_job.ID) : [], ViewContexCurrent);
        for (var i = 0; i < _skills.Count; i++) _skills.Instances[i].HasDivider = i > 0;
    }
}
