namespace Game.Economy.Boosters;

/// <summary>A row of the table "booster": a timed health or happiness booster.</summary>
public sealed record BoosterPrototype : IId
{
    private const long SecondsPerCycle = TimeSpan.SecondsPerHour / Const.Values.CYCLES_PER_HOUR;

    public string ID { get; init; } = null!;
    public string Name { get; init; } = "";
    public BoosterType Type { get; init; }
    public int Tier { get; init; }
    public long TimeCycles { get; init; }
    public bool IsPersistent { get; init; }

    /// <summary>Points gained in each income cycle.</summary>
    public double Value { get; init; }

    /// <summary>The share of one hour's effect that is granted at once.</summary>
    public double FlatValueFraction { get; init; }

    public double Cost { get; init; }

    /// <summary>The id of the job that must be unlocked before the shop sells it.</summary>
    public string JobRequired { get; init; } = "";

    public TimeSpan WorkingInterval => TimeSpan.FromSeconds(TimeCycles * SecondsPerCycle);
}
