namespace Game.Economy.Investments;

/// <summary>The saved investments, by the ids of their rows.</summary>
public sealed class InvestServiceSave
{
    public Dictionary<string, InvestStateSave> States { get; init; } = [];
    public bool FirstInvestGranted { get; init; }
}

/// <summary>One saved investment.</summary>
public sealed class InvestStateSave
{
    public long StartTime { get; init; }
    [SavedRange(0)] public double InvestedBalance { get; init; }
    public InvestRiskRate InvestRiskRate { get; init; }
    public bool IsSuccessfull { get; init; }
    public int SkipsUsed { get; init; }
    public QuestState State { get; init; }

    /// <summary>What was paid at the start, to be paid back if the table loses the row. 0 in saves of earlier versions.</summary>
    [SavedRange(0)] public double Stake { get; init; }

    public OxaStatType Currency { get; init; }
}
