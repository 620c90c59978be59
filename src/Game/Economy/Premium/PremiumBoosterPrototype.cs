namespace Game.Economy.Premium;

/// <summary>A row of the table "premium_booster": a permanent booster that can be bought once, for cryptals.</summary>
public sealed partial record PremiumBoosterPrototype : IId
{
    public string ID { get; init; } = null!;
    public string Name { get; init; } = "";
    public string Desc { get; init; } = "";

    /// <summary>The key of its picture.</summary>
    public string Key { get; init; } = "";

    public double Cost { get; init; }
    public List<RewardPrototype> Rewards { get; init; } = [];

    /// <param name="discount">The share of the price that the player saves.</param>
    public double CostAt(double discount) => Cost - Cost * discount;
}
