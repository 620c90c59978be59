namespace Game.Monetization.RespectShop;

/// <summary>A row of the table "respectBooster": a house, a ride or a piece of attire.</summary>
public sealed record RespectBoosterPrototype : IId
{
    public string ID { get; init; } = null!;
    public string Name { get; init; } = "";

    /// <summary>The price before cost boosters; 0 means owned from the start.</summary>
    public int RBCost { get; init; }

    public RespectBoosterType RBType { get; init; }
    public int RespectAdded { get; init; }

    /// <summary>The rung of its ladder.</summary>
    public int RBTier { get; init; }
}
