namespace Game.Economy.Charges;

/// <summary>The rules of a rechargeable counter. The only one, for videos, is built from the general settings.</summary>
public sealed record ChargePrototype : IId
{
    public string ID { get; init; } = null!;
    public int MaxCharges { get; init; }
    public long SecondsToRecharge { get; init; }
    public int StartingValue { get; init; }
}
