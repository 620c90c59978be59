using Game.Screens.Main.LevelUp;

namespace Game.Economy.Player;

/// <inheritdoc cref="IPlayerService"/>
public sealed partial class PlayerService(ResourceService resources) : IPlayerService, IResourceDependency, IManualPersistent, IResetable
{
    // Used when the level table is empty, so that the stats still have a maximum.
    private static readonly LevelPrototype MissingLevel = new() { Level = 1, PotMaxHealth = 100, PotMaxHappiness = 100 };

    private readonly Subject<double> _knowledgeAdded = new();
    private readonly Subject<double> _respectAdded = new();
    private readonly Subject<int> _levelGained = new();
    private readonly ReactiveProperty<int> _version = new();
    private readonly ReactiveProperty<int> _level = new();
    private readonly ReactiveProperty<bool> _secondJobReached = new();
    private readonly ReactiveProperty<bool> _happinessToggleEnabled = new(true);

    [Persistent] private bool _profileActivated;
    [Persistent] private bool _healthDeclineEnabled;
    [Persistent] private bool _happinessDeclineEnabled;
    [Persistent] private string _name = "";
    [Persistent] private Gender _gender;
    [Persistent] private CompanyType _companyType;

    // A part of every save, although nothing reads it.
    [Persistent] internal int _statisticViewedForLevel = 1;

    private bool _levelUpRequested;

    public ReadOnlyReactiveProperty<int> Version => _version;
    public Gender Gender { get => _gender; set => Change(ref _gender, value); }
    public string Name { get => _name; set => Change(ref _name, value); }
    public CompanyType CompanyType { get => _companyType; set => Change(ref _companyType, value); }
    public bool IsCharacterCreated => _profileActivated;

    public ReactiveProperty<double> Knowledge { get; } = new();
    public ReactiveProperty<double> Respect { get; } = new();
    public Observable<double> OnKnowledgeAdded => _knowledgeAdded;
    public Observable<double> OnRespectAdded => _respectAdded;

    public ReadOnlyReactiveProperty<int> Level => _level;
    public Observable<int> LevelGained => _levelGained;
    public LevelsData LevelsData { get; set; } = null!;
    public LevelPrototype LevelPrototype => LevelsData.GetPrototypeByLevel(_level.Value) ?? MissingLevel;
    public LevelPrototype? NextLevelPrototype => LevelsData.IsMaxLevel() ? null : LevelsData.GetPrototypeByLevel(_level.Value + 1);
    public int CryptalsPerLevel => resources.Get(Const.Settings.CryptalsPerLevel);
    public bool StatisticForLevelViewed { get; set; } = true;

    public PlayerStat HealthStat { get; private set; } = null!;
    public PlayerStat HappinessStat { get; private set; } = null!;

    public ReadOnlyReactiveProperty<bool> SecondJobReached => _secondJobReached;
    public bool MoneyTimeDetailsEnabled { get; private set; } = true;
    public ReadOnlyReactiveProperty<bool> HappinessToggleEnabled => _happinessToggleEnabled;

    [Inject] private IBoosterService Boosters { get; set; } = null!;
    [Inject] private IJobsService Jobs { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IViewService Views { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;
    [Inject] private IInvestService Investments { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IGameEventsService GameEvents { get; set; } = null!;

    public Task OnResourceLoaded()
    {
        LevelsData = new LevelsData(resources.LevelsPrototype.Data.Values, this);
        _level.Value = Math.Max(1, LevelsData.GetLevel(Respect.Value));
        HealthStat = CreateStat(CohortType.health, () => _healthDeclineEnabled);
        HappinessStat = CreateStat(CohortType.happiness, () => _happinessDeclineEnabled);
        SubscribeGameEvents();

        // Subscribed before SaveService subscribes, so that the save on closing contains the levels.
        LifeCycle.ApplicationQuitStream.Subscribe(_ => TakeOwedLevels());
        LifeCycle.SecondTick.Subscribe(new KnowledgeHint(this, Jobs, Investments, Views), (_, hint) => hint.ShowIfDue());
        return Task.CompletedTask;
    }

    public void Activate() => Change(ref _profileActivated, true);

    public void AddKnowledge(double amount)
    {
        Knowledge.Value += AtLeastZero(amount);
        _knowledgeAdded.OnNext(amount);
        SetDirty();
    }

    public void AddRespect(int amount)
    {
        Respect.Value += Math.Max(amount, 0);
        RequestLevelUpIfEarned();
        _respectAdded.OnNext(amount);
        SetDirty();
    }

    private static double AtLeastZero(double amount) => amount > 0 && double.IsFinite(amount) ? amount : 0;

    internal void SetDirty() => _version.Value++;

    private PlayerStat CreateStat(CohortType type, Func<bool> declineEnabled) =>
        new(type, new Cohort(resources.CohortPrototype.Data.Values.Where(band => band.Type == type)), this, declineEnabled);

    private void RequestLevelUpIfEarned()
    {
        if (_levelUpRequested || _level.Value >= LevelsData.GetLevel(Respect.Value)) return;

        StatisticForLevelViewed = false;
        _levelUpRequested = true;
        var level = _level.Value + 1;
        Views.QueuePopup(new LevelUpWindowView.Data { OnShow = () => TakeLevel(level) });
    }

    private void TakeLevel(int level)
    {
        _levelUpRequested = false;

        // A popup that was queued before a game reset must not bring the old level back.
        if (level == _level.Value + 1) LevelUp(level);
        RequestLevelUpIfEarned();
    }

    // Loading takes these levels without their crystals. LevelGained is not raised, because it can start a tutorial.
    private void TakeOwedLevels()
    {
        var owedLevels = LevelsData.GetLevel(Respect.Value) - Level.CurrentValue;
        if (owedLevels <= 0) return;

        ChangeLevel(_level.Value + owedLevels);
        Money.PremiumMoney.Add(owedLevels * CryptalsPerLevel);
    }

    private void LevelUp(int level)
    {
        ChangeLevel(level);
        Jobs.JobOpenedAfterLevelUp = false;
        Money.PremiumMoney.Add(CryptalsPerLevel);
        Analytics.LogCharLevelGained(level);
        _levelGained.OnNext(level);
        SetDirty();
    }

    // Levels have different maximums; the stats keep their fractions of them.
    private void ChangeLevel(int level)
    {
        var happiness = HappinessStat.Fraction;
        var health = HealthStat.Fraction;
        _level.Value = level;
        HappinessStat.Fraction = happiness;
        HealthStat.Fraction = health;
    }

    private void EnableStatViews()
    {
        HappinessStat.ViewEnabled.Value = true;
        HealthStat.ViewEnabled.Value = true;
    }

    private void SubscribeGameEvents()
    {
        GameEvents.Subscribe(GameEventType.enableStatDecline, EnableStatDecline, tutorialEvent: true);
        GameEvents.Subscribe(GameEventType.enableBoosterView, EnableStatViews, tutorialEvent: true);
        GameEvents.Subscribe(GameEventType.enableLevelView, () => _secondJobReached.Value = true, tutorialEvent: true);
        GameEvents.Subscribe(GameEventType.disableMoneyTimeDetail, () => MoneyTimeDetailsEnabled = false);
        GameEvents.Subscribe(GameEventType.enableMoneyTimeDetail, () => MoneyTimeDetailsEnabled = true, tutorialEvent: true);
        GameEvents.Subscribe(GameEventType.disableHappinessToggle, () => _happinessToggleEnabled.Value = false);
        GameEvents.Subscribe(GameEventType.enableHappinessToggle, () => _happinessToggleEnabled.Value = true);
    }

    private void Change<T>(ref T stored, T value)
    {
        stored = value;
        SetDirty();
    }
}
