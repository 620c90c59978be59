namespace Game.Progression.Rewards;

/// <summary>A reward in a table: its class name, and the value for <see cref="IReward.Initialize"/>.</summary>
public partial record RewardPrototype
{
    public string Type { get; init; } = "";

    public object? Value { get; init; }
}

/// <summary>A reward with its relative chance in a random pick.</summary>
public sealed partial record RewardWeightedPrototype : RewardPrototype
{
    public float Weight { get; init; }
}
