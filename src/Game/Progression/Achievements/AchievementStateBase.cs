namespace Game.Progression.Achievements;

/// <summary>One achievement: its person, its progress, and the stream that it follows until it is completed.</summary>
public abstract class AchievementStateBase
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

    /// <summary>How full the bar is.</summary>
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

    /// <summary>Begins to follow the kind's source of progress.</summary>
    public abstract void BindUpdate();

    /// <summary>Ends the achievement. Its rewards are paid by the service, which notices this.</summary>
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
        (Status, ReceivedTime, _fullName, _name) = (save.Status, save.ReceivedTime, save.FullName, save.Name);
        PortraitData = save.PortraitData ?? PortraitData;
        SetProgress(save.Progress);
    }

    /// <summary>The kind's save record, filled with the progress that outlives a restart.</summary>
    protected virtual AchievementStateSave CreateSave() => new() { Progress = Progress };

    /// <summary>Follows a stream until the achievement is completed or reset.</summary>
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
