namespace Game.Progression.Achievements;

/// <summary>One achievement: the person who follows the player, the progress, and the subscriptions until it is completed.</summary>
public abstract partial class AchievementStateBase
{
    private readonly ProgressSources _sources = new();
    private readonly ReactiveProperty<double> _progressNormalized = new();
    private FullName? _fullName;
    private string? _name;

    public AchievementPrototype Prototype { get; private set; } = null!;

    public AchievementStatus Status { get; private set; }

    public bool IsCompleted => Status == AchievementStatus.Completed;

    public double Progress { get; private set; }

    /// <summary>The progress as a part of the target.</summary>
    public ReadOnlyReactiveProperty<double> ProgressNormalized => _progressNormalized;

    public PortraitData PortraitData { get; private set; } = new();

    /// <summary>The game time of the completion.</summary>
    public DateTime ReceivedTime { get; private set; }

    public string Description
    {
        get
        {
            var text = LocalizationUtils.GetLocalizedString(Prototype.Description);
            return text.Contains("{0}") ? text.F(TargetText) : text;
        }
    }

    [Inject] protected ILifeCycleService LifeCycle { get; set; } = null!;

    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    protected double Target => Prototype.Value.ConvertTo().Double();

    protected virtual string TargetText => TableValue.OrLog(() => Target.ToShortOxaString(), TableValue.Text(Prototype.Value));

    /// <summary>The filled part of the progress bar.</summary>
    protected virtual double Fraction => Target > 0 ? Progress / Target : 1;

    public void Init(AchievementPrototype prototype, INameGenerator names, PortraitGenerator portraits)
    {
        Prototype = prototype;
        var drawn = prototype.IsRandom ? names.GetRandomName() : null;
        _fullName = drawn?.Name;
        PortraitData = drawn is null ? new() { OverrideSprite = prototype.IconId } : portraits.GetRandomPortraitFor(drawn.Gender);
    }

    public string GetName() =>
        (Prototype.IsRandom ? _fullName : new FullName(Prototype.Name, Prototype.Surname))?.LocalizedName ?? _name ?? "";

    /// <summary>Subscribes to the source of progress.</summary>
    public abstract void BindUpdate();

    /// <summary>Completes the achievement. <see cref="AchievementsService"/> notices it and pays the rewards.</summary>
    public void Complete()
    {
        if (IsCompleted) return;
        Status = AchievementStatus.Completed;
        _sources.Stop();
        ReceivedTime = LifeCycle.GameDateTime;
        SetProgress(Progress);
        Analytics.LogAchievementCompleted(Prototype.ID);
    }

    /// <summary>Starts again from nothing; the person stays the same.</summary>
    public virtual void Reset()
    {
        _sources.Stop();
        Status = AchievementStatus.InProgress;
        SetProgress(0);
        BindUpdate();
    }

    public AchievementStateSave GetSave() => CreateSave() with
    {
        ID = Prototype.ID,
        Status = Status,
        Name = _name,
        FullName = _fullName,
        PortraitData = PortraitData,
        ReceivedTime = ReceivedTime,
    };

    public virtual void Load(AchievementStateSave save)
    {
        Status = save.Status;
        ReceivedTime = save.ReceivedTime;
        _fullName = save.FullName;
        _name = save.Name;
        PortraitData = save.PortraitData ?? PortraitData;
        SetProgress(save.Progress);
    }

    /// <summary>Creates the save record with the progress that is kept over a restart.</summary>
    protected virtual AchievementStateSave CreateSave() => new() { Progress = Progress };

    /// <summary>Subscribes to a stream until the achievement is completed or reset.</summary>
    protected void Follow<T>(Observable<T> source, Action<T> handler) => _sources.Follow(source, handler);

    protected void SetProgress(double progress)
    {
        Progress = progress;
        _progressNormalized.Value = Fraction;
    }

    /// <summary>Sets the progress and completes at the target.</summary>
    protected void Reach(double progress)
    {
        SetProgress(progress);
        if (progress >= Target) Complete();
    }
}
