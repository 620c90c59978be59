namespace Game.Economy.Investments;

/// <summary>A venture on offer or under way. A lost one completes like a won one, only with <see cref="IsSuccessfull"/> false.</summary>
public abstract class InvestState
{
    private double _investedBalance;
    private int _skipsUsed;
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

    /// <summary>The balance that the stake is a share of: the one at the start, or the current one until then.</summary>
    public double InvestedBalance => _state == QuestState.Closed ? GetCurrentBalance() : _investedBalance;

    public bool NextTimeSkipCompletesQuest => SpeedUpRule.NextCompletes(Resources, _skipsUsed, TimeLeft);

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

    /// <summary>Back on offer.</summary>
    public void Reset() => (_state, _skipsUsed) = (QuestState.Closed, 0);

    internal void Start(InvestRiskRate rate)
    {
        (_investedBalance, _startTime) = (GetCurrentBalance(), LifeCycle.GameDateTime);
        (InvestedRate, _state) = (rate, QuestState.InProgress);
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
        _skipsUsed++;
    }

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
        SkipsUsed = _skipsUsed,
        State = _state,
    };

    internal void Load(InvestStateSave save)
    {
        (_startTime, _investedBalance, InvestedRate) = (new DateTime(save.StartTime), save.InvestedBalance, save.InvestRiskRate);
        (IsSuccessfull, _skipsUsed, _state) = (save.IsSuccessfull, save.SkipsUsed, save.State);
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
