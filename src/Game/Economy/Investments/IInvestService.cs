namespace Game.Economy.Investments;

/// <summary>Offers one investment each for money, respect and knowledge, and runs the one that the player starts.</summary>
public interface IInvestService : IService, IManualPersistent, IResetable
{
    /// <summary>In the order money, respect, knowledge.</summary>
    IReadOnlyList<InvestState> States { get; }

    /// <summary>Whether the player's level has opened investments.</summary>
    bool Enabled { get; }

    int CurrentTab { get; set; }

    /// <summary>Incremented with every change, so that views refresh.</summary>
    ReadOnlyReactiveProperty<long> Version { get; }

    Observable<InvestState> InvestStarted { get; }
    Observable<InvestState> InvestClaimed { get; }
    Observable<InvestState> InvestSpeedUp { get; }

    /// <summary>Whether an investment runs or waits to be claimed. No other may start then.</summary>
    bool AnyUnderWay => AnyHasState(QuestState.InProgress) || AnyHasState(QuestState.Completed);

    bool AnyHasState(QuestState state);

    /// <summary>Takes the stake and draws the outcome. Callers check <see cref="InvestState.CanAfford"/> first.</summary>
    void Start(InvestState state, InvestRiskRate rate);

    void Claim(InvestState state);
    void SpeedUp(InvestState state);
}
