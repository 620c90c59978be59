namespace Game.Progression.Rewards;

/// <summary>A reward as data: the class name of its kind and the value that the kind reads.</summary>
public record RewardPrototype
{
    public string Type { get; init; } = "";

    public object? Value { get; init; }
}

/// <summary>A reward with its relative chance in a random pick.</summary>
public sealed record RewardWeightedPrototype : RewardPrototype
{
    public float Weight { get; init; }
}
