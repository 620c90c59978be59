namespace Game.Economy.Boosters;

/// <summary>A story choice's booster, ready to be added.</summary>
public sealed record InitializedBooster(TimerBoosterState State, BoosterType Type);
