namespace Game.Monetization.Drones;

/// <summary>What a drone carries; the "Tapable" kinds are the tap games. Saved as its number.</summary>
public enum DroneOfferType
{
    None,
    HealthBooster,
    HappinessBooster,
    PremiumBooster,
    MoneyBooster,
    MoneyIAP,
    CryptalsIAP,
    TapableMoney,
    TapableCryptals,
    TapableHealth,
    TapableHappiness,
}

/// <summary>A row of the table "drone": one kind of drone and how often it comes.</summary>
public sealed record DronePrototype : IId
{
    public string ID { get; init; } = null!;
    public DroneOfferType Type { get; init; }
    public int Weight { get; init; }

    /// <summary>How long an opened offer stays available.</summary>
    public double ActiveTimeSeconds { get; init; }

    /// <summary>The taps that win a tap game once.</summary>
    public int Health { get; init; }

    /// <summary>A tap game's prize: a multiple of the income per interval, a number of cryptals, or a fraction of a stat.</summary>
    public double Value { get; init; }
}
