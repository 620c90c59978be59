namespace Game.Economy.Boosters.States;

/// <summary>A timed health or happiness booster, which one video can strengthen and another can lengthen.</summary>
public sealed class PlayerStatsBoosterState : PrototypedTimerBoosterState
{
    public PlayerStatsBoosterState() { }

    public PlayerStatsBoosterState(BoosterPrototype prototype, long endTime, long duration, RewardSource source)
        : base(prototype, endTime, duration, source) => Init(prototype);

    public bool IsAdModifierActive { get; private set; }
    public bool IsAdTimeActive { get; private set; }

    /// <summary>Multiplies the time that is left.</summary>
    public void ActiveAdTime(double modificator, long now)
    {
        AddTimeTicks((TimeLeft(now) * (modificator - 1)).Ticks);
        IsAdTimeActive = true;
    }

    /// <summary>Multiplies the effect. The merged value of all boosters changes with the next second.</summary>
    public void ActiveAdModificator(double modificator)
    {
        Value *= modificator;
        IsAdModifierActive = true;
    }

    public override void AddTimeTicks(long ticks)
    {
        base.AddTimeTicks(ticks);
        WorkingInterval += ticks;
    }

    public override void Load(BoosterStateBaseSave save)
    {
        base.Load(save);
        if (save is not PlayerStatsBoosterSave stats) return;

        IsAdModifierActive = stats.AdModifierBought;
        IsAdTimeActive = stats.AdTimeBought;
        WorkingInterval = stats.WorkingInterval;
    }

    public override BoosterStateBaseSave GetSave() => Fill(new PlayerStatsBoosterSave
    {
        EndTime = EndTime,
        Duration = Duration,
        AdModifierBought = IsAdModifierActive,
        AdTimeBought = IsAdTimeActive,
        WorkingInterval = WorkingInterval,
    });
}
