namespace Game.Economy.Player.Stats;

/// <summary>A row of the table "cohort": a band of a stat's fill level and the multiplier that holds within it.</summary>
public sealed partial record CohortPrototype : IId
{
    public string ID { get; init; } = null!;
    public CohortType Type { get; init; } = CohortType.none;
    public float From { get; init; }
    public float To { get; init; }

    /// <summary>A happiness band multiplies the income; a health band multiplies the decline of happiness.</summary>
    public float Efficiency { get; init; }
}
