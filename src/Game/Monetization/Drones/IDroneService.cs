namespace Game.Monetization.Drones;

/// <summary>Whether a drone is over the main screen.</summary>
public enum DroneState { Shown, Hidden }

/// <summary>Decides when a drone flies over the main screen and what it offers, and keeps the offers that the player has opened.</summary>
public interface IDroneService : IService
{
    DroneState State { get; }

    /// <summary>The offer of the current or last drone.</summary>
    DroneInfo FlyingDroneInfo { get; }

    IReadOnlyList<DroneInfo> ActiveDrones { get; }

    /// <summary>Whether the flying drone's window was opened, or its tap game played.</summary>
    bool DroneHandled { get; set; }

    /// <summary>Each new value of <see cref="DroneHandled"/>.</summary>
    Observable<bool> RedrawOffer { get; }

    Observable<Unit> DroneRewardCollected { get; }

    /// <summary>Advances the schedule; true while a drone should be on screen.</summary>
    bool ShouldShowDronOffer();

    /// <summary>Drops a flying offer that was handled but not claimed.</summary>
    void ResetInfo();

    void Claim(DroneInfo? info);

    /// <summary>The active offers, after the expired ones were removed.</summary>
    IReadOnlyList<DroneInfo> GetActiveDrones();

    /// <summary>Keeps an offer available until it expires.</summary>
    void Activate(DroneInfo info);

    /// <summary>No drone comes until the main screen has been on top twice again.</summary>
    void ResetMainWindowCount();
}
