namespace Game.Economy.Boosters.States;

/// <summary>The names under which the booster classes are saved. Loading a save creates no other classes than these.</summary>
internal static class BoosterKinds
{
    private const string Prefix = "Booster.";

    public static string NameOf(BoosterStateBase state) => Prefix + state.GetType().Name;

    public static BoosterStateBase? Create(string? name) => name switch
    {
        Prefix + nameof(BoosterStateBase) => new BoosterStateBase(),
        Prefix + nameof(PersistentBoosterState) => new PersistentBoosterState(),
        Prefix + nameof(TimerBoosterState) => new TimerBoosterState(),
        Prefix + nameof(PrototypedTimerBoosterState) => new PrototypedTimerBoosterState(),
        Prefix + nameof(PlayerStatsBoosterState) => new PlayerStatsBoosterState(),
        _ => null,
    };
}
