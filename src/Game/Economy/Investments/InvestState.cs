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
            if (_state == QuestState.InProgress && TimePassed >= Duration)
                _state = QuestState.Completed;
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

    protected abstract string RewardType { get; }

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    public abstract double GetCurrentBalance();

    public float GetFractionPassed() => State switch
    {
        QuestState.Closed => 0,
        QuestState.InProgress when Duration > TimeSpan.Zero => Math.Clamp((float)(TimePassed / Duration), 0, 1),
        _ => 1,
    };

    /// <summary>Back on offer.</summary>
    public void Reset() => (_state, _skipsUsed) = (QuestState.Closed, 0);

    internal void Skip(TimeSpan span)
    {
        if (_state == QuestState.InProgress)
            _startTime -= span;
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
            if (terms.RiskRate == rate)
                return terms;
        }

        return Prototype.Invests[0];
    }
}
