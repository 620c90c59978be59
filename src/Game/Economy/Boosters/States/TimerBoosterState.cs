namespace Game.Economy.Boosters.States;

/// <summary>A booster that runs out. All its times are ticks of the game clock.</summary>
public class TimerBoosterState : BoosterStateBase
{
    public TimerBoosterState() { }

    public TimerBoosterState(string? id, double value, long endTime, long duration, RewardSource source) : base(id, value, source)
    {
        EndTime = endTime;
        Duration = duration;
    }

    /// <summary>A booster that starts now.</summary>
    public TimerBoosterState(string? id, double value, ILifeCycleService lifeCycle, TimeSpan duration, RewardSource source)
        : this(id, value, lifeCycle.GameDateTimeLong + duration.Ticks, duration.Ticks, source)
    {
    }

    public long EndTime { get; private set; }

    /// <summary>The whole length, as shown to the player.</summary>
    public long Duration { get; private set; }

    public TimeSpan DurationSpan => TimeSpan.FromTicks(Duration);

    public TimeSpan TimeLeft(long now) => TimeSpan.FromTicks(Math.Max(EndTime - now, 0));

    public bool IsExpired(long now) => EndTime <= now;

    public void SubstractTime(long ticks) => EndTime -= ticks;

    public virtual void AddTimeTicks(long ticks)
    {
        EndTime += ticks;
        Duration += ticks;
    }

    public override void Load(BoosterStateBaseSave save)
    {
        base.Load(save);
        if (save is not TimerBoosterStateSave timer) return;

        EndTime = timer.EndTime;
        Duration = timer.Duration;
    }

    public override BoosterStateBaseSave GetSave() => Fill(new TimerBoosterStateSave { EndTime = EndTime, Duration = Duration });
}
