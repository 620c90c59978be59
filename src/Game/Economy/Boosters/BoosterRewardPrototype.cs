namespace Game.Economy.Boosters;

/// <summary>A timed booster that a story choice grants.</summary>
public sealed record BoosterRewardPrototype
{
    public BoosterType Type { get; init; }

    /// <summary>The length in income cycles.</summary>
    public double ActiveTime { get; init; }

    public double Value { get; init; }
    public double FlatValueFraction { get; init; }

    public TimeSpan GetDuration(ResourceService resources) =>
        TimeSpan.FromSeconds(ActiveTime * resources.Get(Const.Settings.SecondsRealTimeInCycle));
}
