namespace Game.Progression.Quests;

/// <summary>The base of goals and tasks. The service that owns a quest pays its rewards, never the quest itself.</summary>
public abstract partial class QuestBase
{
    private readonly ProgressSources _sources = new();

    public QuestPrototype Prototype { get; internal set; } = null!;

    /// <summary>The condition for starting.</summary>
    public QuestTriggerBase Trigger { get; private set; } = null!;

    public ReactiveProperty<QuestState> State { get; } = new(QuestState.Closed);

    public float Goal { get; protected set; }

    public double Progress { get; protected set => field = Math.Max(0, value); }

    public virtual float ProgressFraction => (float)(Progress / Goal);

    public virtual string ProgressString => FormattableString.Invariant($"{Progress}/{Goal}");

    [Inject] protected ILifeCycleService LifeCycle { get; set; } = null!;

    [Inject] protected ResourceService Resources { get; set; } = null!;

    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    /// <summary>False for quests whose window reports its own events.</summary>
    protected virtual bool ReportsToAnalytics => true;

    /// <summary>Prepares a new quest; throws when the row's goal or trigger cannot be used.</summary>
    public virtual void Init(QuestPrototype prototype, IQuestTriggerFactory triggers)
    {
        Prototype = prototype;
        ReadGoal();
        var trigger = prototype.Trigger;
        Trigger = triggers.Create(trigger.Type) ?? throw new ArgumentException($"The trigger '{trigger.Type}' is unknown");
        Trigger.Init(trigger.Value);
    }

    public bool CanStart() => State.Value == QuestState.Closed && Trigger.CheckCondition();

    public void Start()
    {
        _sources.Stop();
        if (State.Value != QuestState.Closed) Log.Error($"Quest {this} is already {State.Value}");
        State.Value = QuestState.InProgress;
        OnQuestStartInternal();
        if (ReportsToAnalytics) Analytics.LogQuestStarted(Prototype.ID);
        SubscribeProgressInternal();
    }

    public virtual void Update(double amount)
    {
        if (State.Value != QuestState.InProgress) return;
        Progress += amount;
        if (Progress >= Goal) Complete();
    }

    public virtual void Complete()
    {
        if (ReportsToAnalytics) Analytics.LogQuestCompleted(Prototype.ID);
        State.Value = QuestState.Completed;
        _sources.Stop();
    }

    /// <summary>Whether the quest is completed; logs the attempt when it is not.</summary>
    public bool CheckClaimable()
    {
        if (State.Value == QuestState.Completed) return true;
        Log.Error($"Quest {Prototype.ID} is not completed, but you're trying to claim reward");
        return false;
    }

    public virtual void OnRewardClaimed()
    {
        State.Value = QuestState.Claimed;
        if (ReportsToAnalytics) Analytics.LogQuestRewardClaimed(Prototype.ID);
    }

    public virtual void Reset()
    {
        State.Value = QuestState.Closed;
        _sources.Stop();
        Progress = 0;
    }

    public List<RewardPrototype> GetRewards() => Prototype.Rewards;

    public QuestSave GetSave() => CreateSave() with { Prototype = Prototype, Progress = Progress, State = State.Value };

    /// <summary>Restores a quest that was just initialised with its row.</summary>
    public void Load(QuestSave save)
    {
        State.Value = save.State;
        Progress = save.Progress;
        LoadInternal(save);
        if (State.Value == QuestState.InProgress) SubscribeProgressInternal();
    }

    public override string ToString() => $"[{State.Value}] Id: {Prototype.ID}";

    protected virtual void ReadGoal() => Goal = Prototype.Goal.ConvertTo().Long();

    protected virtual void OnQuestStartInternal() { }

    protected abstract void SubscribeProgressInternal();

    /// <summary>Subscribes to a stream until the quest is completed or reset.</summary>
    protected void Follow<T>(Observable<T> source, Action<T> handler) => _sources.Follow(source, handler);

    /// <summary>Creates the save record with the fields of the derived class.</summary>
    protected virtual QuestSave CreateSave() => new();

    protected virtual void LoadInternal(QuestSave save) { }
}
