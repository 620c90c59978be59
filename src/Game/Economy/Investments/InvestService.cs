namespace Game.Economy.Investments;

/// <inheritdoc cref="IInvestService"/>
public sealed partial class InvestService(ResourceService resources) : IInvestService
{
    private static readonly string[] Kinds = [nameof(MoneyInvestState), nameof(RespectInvestState), nameof(KnowledgeInvestState)];

    private readonly Subject<InvestState> _started = new();
    private readonly Subject<InvestState> _claimed = new();
    private readonly Subject<InvestState> _spedUp = new();
    private readonly ReactiveProperty<long> _version = new();
    private List<InvestState> _states = [];
    private List<InvestStateSave> _withoutRow = [];
    private bool _firstInvestGranted;

    public IReadOnlyList<InvestState> States => _states;
    public bool Enabled => Player.Level.CurrentValue >= resources.Get(Const.Settings.InvestGoals.LevelRequired);
    public int CurrentTab { get; set; }
    public ReadOnlyReactiveProperty<long> Version => _version;
    public Observable<InvestState> InvestStarted => _started;
    public Observable<InvestState> InvestClaimed => _claimed;
    public Observable<InvestState> InvestSpeedUp => _spedUp;
    public Type SaveType => typeof(InvestServiceSave);

    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private ITimeSkipService TimeSkips { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;
    [Inject] private IAdService Ads { get; set; } = null!;
    [Inject] private ISaveService Saves { get; set; } = null!;

    private bool IsIdle => _states.TrueForAll(state => state.State is QuestState.Closed or QuestState.Claimed);

    public bool AnyHasState(QuestState state)
    {
        foreach (var investment in _states)
        {
            if (investment.State == state) return true;
        }

        return false;
    }

    public void Start(InvestState state, InvestRiskRate rate)
    {
        if (state.State != QuestState.Closed) return;

        var balance = state.GetCurrentBalance();
        state.Start(rate);
        if (!_firstInvestGranted)
        {
            state.IsSuccessfull = true;
            _firstInvestGranted = true;
        }

        Analytics.LogInvestmentGoalAccepted(state.Prototype.ID, state.StatType, rate, balance);
        _started.OnNext(state);
        _version.Value++;
    }

    public void Claim(InvestState state)
    {
        if (state.State != QuestState.Completed) return;

        if (state.IsSuccessfull) state.GetReward().Apply(RewardSource.Invest, 1);
        Analytics.LogInvestmentGoalRewardCollected(state.Prototype.ID, state.StatType, state.InvestedRate);
        _claimed.OnNext(state);
        state.Reset();
        RenewOffersIfIdle();
        _version.Value++;
    }

    public void SpeedUp(InvestState state)
    {
        state.SpeedUp();
        Analytics.LogInvestmentGoalTimerExpedited(state.Prototype.ID, state.StatType, state.InvestedRate, Ads.NoAdsBought);
        _spedUp.OnNext(state);
        _version.Value++;
    }

    public object GetSave() => new InvestServiceSave
    {
        States = _states.ToDictionary(state => state.Prototype.ID, state => state.GetSave()),
        FirstInvestGranted = _firstInvestGranted,
    };

    public void LoadSave(object save)
    {
        var saved = (InvestServiceSave)save;
        LoadDefaults();
        _firstInvestGranted = saved.FirstInvestGranted;
        foreach (var (id, entry) in saved.States)
        {
            if (resources.InvestPrototype.TryGet(id, out var row) && CreateState(row) is { } state)
            {
                state.Load(entry);
                _states.Add(state);
            }
            else
            {
                Log.Error($"Failed to find investment prototype {id}");
                _withoutRow.Add(entry);
            }
        }
    }

    public void LoadDefaults()
    {
        _states = [];
        _withoutRow = [];
    }

    public Task OnSaveLoaded()
    {
        _withoutRow.ForEach(PayBack);
        var level = Player.Level.CurrentValue;
        // The save may come from a build with other offers. Those that are still made keep the risk that the player has chosen.
        if (IsIdle) _states.RemoveAll(state => state.Prototype != OfferedRow(state.Prototype.InvestType, level));
        Offer(level, kept: _states);
        Player.LevelGained.Subscribe(_ => RenewOffersIfIdle());
        LifeCycle.SecondTick.Subscribe(_ => _states.ForEach(static state => state.FollowClock()));
        TimeSkips.Skipped.Subscribe(span =>
        {
            _states.ForEach(state => state.Skip(span));
            _version.Value++;
        });
        return Task.CompletedTask;
    }

    public Task Reset()
    {
        Offer(level: 1, kept: []);
        return Task.CompletedTask;
    }

    /// <summary>The row with the highest level that the player has reached, else the lowest one above. Of equal rows the last.</summary>
    internal static InvestPrototype? RowFor(IEnumerable<InvestPrototype> rows, int level) =>
        rows.Reverse().MinBy(row => (row.CharacterLevel > level, Math.Abs(row.CharacterLevel - level)));

    private void PayBack(InvestStateSave investment)
    {
        if (investment.State is not (QuestState.InProgress or QuestState.Completed)) return;
        if (investment.Stake > 0 && investment.Currency.HeldIn(Player, Money) is { } balance) balance.Value += investment.Stake;
        else Saves.ReportLoss();
    }

    private void RenewOffersIfIdle()
    {
        if (IsIdle) Offer(Player.Level.CurrentValue, kept: []);
    }

    private void Offer(int level, List<InvestState> kept) => _states =
    [
        .. Kinds.Select(kind => kept.Find(state => state.Prototype.InvestType == kind) ?? NewOffer(kind, level)).OfType<InvestState>(),
    ];

    private InvestState? NewOffer(string kind, int level) => OfferedRow(kind, level) is { } row ? CreateState(row) : null;

    private InvestPrototype? OfferedRow(string kind, int level) =>
        RowFor(resources.InvestPrototype.Data.Values.Where(row => row.InvestType == kind), level);

    private InvestState? CreateState(InvestPrototype row)
    {
        var state = row.Invests.Count > 0 ? DiFactory<InvestState>.Create(row.InvestType) : null;
        state?.Prototype = row;
        return state;
    }
}
