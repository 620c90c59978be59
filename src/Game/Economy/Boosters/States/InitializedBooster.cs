namespace Game.Economy.Boosters.States;

/// <summary>A story choice's booster, ready to be added.</summary>
public sealed record InitializedBooster(TimerBoosterState State, BoosterType Type);
