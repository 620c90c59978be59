namespace Game.Economy.Investments;

/// <summary>Offers one venture each for money, respect and knowledge, and sees them through.</summary>
public interface IInvestService : IService, IManualPersistent, IResetable
{
    /// <summary>In the order money, respect, knowledge.</summary>
    IReadOnlyList<InvestState> States { get; }

    /// <summary>Whether the player's level has opened investments.</summary>
    bool Enabled { get; }

    int CurrentTab { get; set; }

    /// <summary>Rises with every change; views refresh when it moves.</summary>
    ReactiveProperty<long> Version { get; }

    Observable<InvestState> InvestStarted { get; }
    Observable<InvestState> InvestClaimed { get; }
    Observable<InvestState> InvestSpeedUp { get; }

    /// <summary>One runs or waits to be cashed out, so no other may start.</summary>
    bool AnyUnderWay => AnyHasState(QuestState.InProgress) || AnyHasState(QuestState.Completed);

    bool AnyHasState(QuestState state);

    /// <summary>Takes the stake and draws the outcome. The caller asks <see cref="InvestState.CanAfford"/> first.</summary>
    void Start(InvestState state, InvestRiskRate rate);

    void Claim(InvestState state);
    void SpeedUp(InvestState state);
}
