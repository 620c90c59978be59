namespace Game.Economy.Charges;

/// <summary>The saved counters, by id.</summary>
public sealed class ChargeManagerSave
{
    public Dictionary<string, ChargeStateSave> States { get; init; } = [];
}

/// <summary>One saved counter.</summary>
public sealed record ChargeStateSave(int Charges, DateTime TimeNextCharge);
