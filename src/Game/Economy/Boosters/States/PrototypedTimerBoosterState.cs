namespace Game.Economy.Boosters.States;

/// <summary>A booster made from a table row, to which loading attaches the row again.</summary>
public interface IPrototypedBooster
{
    BoosterPrototype? Prototype { get; }

    void Init(BoosterPrototype prototype);
}

/// <summary>A timed booster that takes its id and value from a row.</summary>
public class PrototypedTimerBoosterState : TimerBoosterState, IPrototypedBooster
{
    public PrototypedTimerBoosterState() { }

    public PrototypedTimerBoosterState(BoosterPrototype prototype, long endTime, long duration, RewardSource source)
        : base(prototype.ID, prototype.Value, endTime, duration, source) => Prototype = prototype;

    /// <summary>Null after loading when the table has no row of this id.</summary>
    public BoosterPrototype? Prototype { get; private set; }

    /// <summary>The length of a full progress bar, in ticks.</summary>
    protected long WorkingInterval { get; set; }

    public void Init(BoosterPrototype prototype)
    {
        Prototype = prototype;
        WorkingInterval = prototype.WorkingInterval.Ticks;
    }

    /// <summary>1 when just bought, falling to 0 at the end.</summary>
    public float ProgressFraction(long now) => WorkingInterval > 0 ? (float)TimeLeft(now).Ticks / WorkingInterval : 0;
}
