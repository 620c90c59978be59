namespace Game.Economy.Investments;

/// <summary>An offered or running investment. A lost one is completed like a won one, but <see cref="IsSuccessfull"/> is false.</summary>
public abstract partial class InvestState
{
    private double _investedBalance;
    private QuestState _state;
    private DateTime _startTime;

    public InvestPrototype Prototype { get; internal set; } = null!;
    public InvestRiskRate InvestedRate { get; set; }

    /// <summary>Drawn at the start.</summary>
    public bool IsSuccessfull { get; internal set; }

    public abstract OxaStatType StatType { get; }

    public QuestState State
    {
        get
        {
            if (_state == QuestState.InProgress && TimePassed >= Duration) _state = QuestState.Completed;
            return _state;
        }
    }

    public Invest SelectedInvest => TermsAt(InvestedRate);
    public TimeSpan Duration => TimeSpan.FromSeconds(SelectedInvest.TimeSeconds);
    public TimeSpan TimePassed => LifeCycle.GameDateTime - _startTime;

    public TimeSpan TimeLeft => State switch
    {
        QuestState.Closed => Duration,
        QuestState.Completed or QuestState.Claimed => TimeSpan.Zero,
        _ => Duration - TimePassed,
    };

    /// <summary>The balance of which a share is staked: the one at the start or, before the start, the current one.</summary>
    public double InvestedBalance => _state == QuestState.Closed ? GetCurrentBalance() : _investedBalance;

    /// <summary>How many videos have shortened the present wait.</summary>
    public int SkipsUsed { get; private set; }

    public bool NextTimeSkipCompletesQuest => SpeedUpRule.NextCompletes(Resources, SkipsUsed, TimeLeft);

    protected abstract string RewardType { get; }

    [Inject] private IRewardService Rewards { get; set; } = null!;
    [Inject] private ResourceService Resources { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    public abstract double GetCurrentBalance();

    public InvestCost GetInvestCost() => GetCostBy(InvestedRate);

    public InvestCost GetCostBy(InvestRiskRate rate)
    {
        var terms = TermsAt(rate);
        var cost = DiFactory<InvestCost>.Create(terms.InvestCostPrototype.Type)!;
        cost.ExchangeRate = terms.InvestCostPrototype.Value;
        cost.Value = cost.ExchangeRate * StakeOf(terms);
        return cost;
    }

    public bool CanAfford(InvestRiskRate rate) => GetCostBy(rate).CanAfford();

    /// <summary>What a success pays; always a little more than the stake, however small.</summary>
    public IReward GetReward()
    {
        var stake = StakeOf(SelectedInvest);
        var amount = RoundReward(RoundReward(stake) * SelectedInvest.RewardMultiplier);
        if (amount == GetInvestCost().Value) amount++;
        if (stake >= 1 && stake - amount < 1) amount++;
        return Rewards.CreateReward(RewardType, amount);
    }

    public float GetFractionPassed() => State switch
    {
        QuestState.Closed => 0,
        QuestState.InProgress when Duration > TimeSpan.Zero => Math.Clamp((float)(TimePassed / Duration), 0, 1),
        _ => 1,
    };

    public TimeSpan GetSpeedUpTime() => NextTimeSkipCompletesQuest ? TimeLeft : TimeSpan.FromTicks(TimeLeft.Ticks / 2);

    /// <summary>Lets the investment be started again.</summary>
    public void Reset()
    {
        _state = QuestState.Closed;
        SkipsUsed = 0;
    }

    internal void Start(InvestRiskRate rate)
    {
        _investedBalance = GetCurrentBalance();
        _startTime = LifeCycle.GameDateTime;
        InvestedRate = rate;
        _state = QuestState.InProgress;
        IsSuccessfull = 1 - SelectedInvest.SuccessChance < Rng.Value;
        GetInvestCost().Subtract();
    }

    internal void SpeedUp()
    {
        if (NextTimeSkipCompletesQuest)
        {
            _startTime = LifeCycle.GameDateTime - Duration - TimeSpan.FromSeconds(1);
            return;
        }

        Skip(GetSpeedUpTime());
        SkipsUsed++;
    }

    internal void FollowClock() => _startTime = new(LifeCycle.StartOfWait(_startTime.Ticks));

    internal void Skip(TimeSpan span)
    {
        if (_state == QuestState.InProgress) _startTime -= span;
    }

    internal InvestStateSave GetSave() => new()
    {
        StartTime = _startTime.Ticks,
        InvestedBalance = _investedBalance,
        InvestRiskRate = InvestedRate,
        IsSuccessfull = IsSuccessfull,
        SkipsUsed = SkipsUsed,
        State = _state,
        Stake = _state == QuestState.Closed ? 0 : GetInvestCost().Value,
        Currency = GetInvestCost().Currency,
    };

    internal void Load(InvestStateSave save)
    {
        _startTime = new DateTime(save.StartTime);
        _investedBalance = save.InvestedBalance;
        InvestedRate = save.InvestRiskRate;
        IsSuccessfull = save.IsSuccessfull;
        SkipsUsed = save.SkipsUsed;
        _state = save.State;
    }

    protected virtual double RoundReward(double amount) => Math.Max(Math.Round(amount), 1);

    private double StakeOf(Invest terms) => InvestedBalance * terms.Fraction;

    private Invest TermsAt(InvestRiskRate rate)
    {
        foreach (var terms in Prototype.Invests)
        {
            if (terms.RiskRate == rate) return terms;
        }

        return Prototype.Invests[0];
    }
}
