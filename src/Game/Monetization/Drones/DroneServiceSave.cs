namespace Game.Monetization.Drones;

/// <summary>An opened offer; <paramref name="ActivateTime"/> is in ticks.</summary>
public sealed record DroneInfoSave(DroneInfo? Info, long ActivateTime);

/// <summary>The opened offers and the state of the schedule.</summary>
public sealed record DroneServiceSave
{
    public List<DroneInfoSave> ActiveDrones { get; init; } = [];
    public bool OfferWasShown { get; init; }
    public bool IsFirstDrone { get; init; } = true;
}
