namespace Game.Monetization.Drones;

/// <summary>The colour of a drone, which depends on what it carries.</summary>
public enum DroneSkin { drone_blue, drone_green, drone_white }

/// <summary>The offer that a drone carries; empty when it has no prototype.</summary>
public sealed partial class DroneInfo
{
    /// <summary>The booster, premium booster or product on offer; null for money boosters and tap games.</summary>
    public string? RewardId { get; init; }

    public DronePrototype? Prototype { get; init; }
    public DateTime ActivateTime { get; set; }

    public DroneOfferType Type => Prototype?.Type ?? DroneOfferType.None;
    public double DurationSeconds => Prototype?.ActiveTimeSeconds ?? 0;
    public DateTime EndTime => ActivateTime.AddSeconds(DurationSeconds);

    public TimeSpan GetTimeLeft(DateTime now) => EndTime - now;

    public bool IsTapGame() => Type is >= DroneOfferType.TapableMoney and <= DroneOfferType.TapableHappiness;

    public DroneSkin GetSkin() => Type switch
    {
        DroneOfferType.PremiumBooster => DroneSkin.drone_green,
        DroneOfferType.MoneyIAP or DroneOfferType.CryptalsIAP => DroneSkin.drone_blue,
        _ => DroneSkin.drone_white,
    };
}
