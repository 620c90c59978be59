namespace Game.Screens.Main.Career;

/// <summary>
/// The list of all jobs, the highest at the top. It animates the heights of its cells together and scrolls to the current job.
/// </summary>
public sealed partial class CarearListViewAnimated() : ListFillerBase<CareerCellView>(static () => new())
{
    /// <summary>Space kept above the current job, so that the next job's card and the one after it are visible.</summary>
    private const float Headroom = 540;

    private const float InitialSetupSeconds = 1;
    private const float HeadShadowHeight = 22;

    private readonly LerpData _lerpData = new(unscaledTime: true);
    private readonly ScrollRectAnimationCustom _scrollAnimator = new() { ScrollMode = AnimationSpeedMode.PortionPerSecond, Speed = 4 };
    private readonly Box _headShadow = new(new Gradient(Palette.Ink.WithAlpha(0.45f), Palette.Ink.WithAlpha(0)));
    private ScrollList _scroll = null!;
    private double _filledAt;
    private bool _animationDone;
    private bool _scrollNeeded;
    private bool _isFollowing;

    private bool InitialSetupDone => Time.Elapsed - _filledAt >= InitialSetupSeconds;

    [Inject] private IJobsService Jobs { get; set; } = null!;
    [Inject] private ISkillService Skills { get; set; } = null!;
    [Inject] private ResourceService Resources { get; set; } = null!;

    public override void ClearCollectors()
    {
        base.ClearCollectors();
        foreach (var cell in Instances) cell.ClearCollectors();
    }

    public void ScrollTo(CareerCellView cell) => _scrollAnimator.SetOffsetFunction(
        () => Content.Rect.Top - cell.GameObject.LocalPosition.Y - cell.GameObject.Rect.Top - Headroom);

    protected override GameObject Layout()
    {
        _scroll = new ScrollList(gap: 0)
        {
            Name = "Ladder",
            Items = { Padding = (0, Space.S, 0, Space.XXL) },
            Components = [_scrollAnimator],
        };
        _headShadow.Place = Place.Top(0, HeadShadowHeight);
        Content = _scroll.Items;
        return new("Jobs") { Children = [_scroll, _headShadow] };
    }

    protected override void FillInternal(ViewContext context)
    {
        List<JobPrototype> jobs = [.. Resources.JobsPrototype.Data.Values.Reverse()];
        _filledAt = Time.Elapsed;
        _scrollNeeded = true;
        LateUpdateBind(Jobs.CurrentJob);
        LateUpdateBind(Skills.OnSkillUpdatedMax);
        Subscribe(Jobs.JobOpened, _ =>
        {
            _scrollNeeded = true;
            SetLateUpdateDirty();
        });
        LateUpdateReaction(() => Refresh(jobs, context));
    }

    protected override void Update()
    {
        _headShadow.Alpha = Mathf.Clamp01(_scroll.Offset / HeadShadowHeight);
        if (!_animationDone) Animate();
    }

    private void Refresh(List<JobPrototype> jobs, ViewContext context)
    {
        this.Show(jobs, context);
        this[Count - 1]?.IsLowest = true;
        if (_scrollNeeded && Count > 0) ScrollTo(Instances.LastOrDefault(cell => cell.IsCurrentJob) ?? Instances[^1]);
        if (_scrollNeeded) _isFollowing = true;
        _scrollNeeded = false;
        Animate();
    }

    private void Animate()
    {
        _lerpData.Reset();
        for (var i = 0; i < Count; i++) Instances[i].Portion(_lerpData);
        for (var i = 0; i < Count; i++) Instances[i].Lerp(_lerpData, canSkipLerp: !InitialSetupDone);
        _animationDone = _lerpData.Done && InitialSetupDone;
        if (_isFollowing) FollowCurrentJob();
    }

    // Keeps scrolling while the cells grow: otherwise the animation would stop at the end that the list had when it started.
    private void FollowCurrentJob()
    {
        _isFollowing = !_lerpData.Done;
        _scrollAnimator.Animating = true;
        if (InitialSetupDone) return;
        Content.LayOutNow();
        _scrollAnimator.Offset = _scrollAnimator.TargetOffset;
    }
}
