/*
 * Measures a quest by elapsed game time, held in ticks as a start and a duration whose sum is the
 * end. Starting stamps the clock and keeps the duration as the yardstick for progress; each second
 * tick then compares the clock with the end and completes the quest once it is reached. Speed-ups
 * leave the start alone and cut the duration, which moves the end closer. Saving writes these
 * values, and loading restores the start and both durations.
 */
using Newtonsoft.Json;

namespace Game.Progression.Quests;

/// <summary>A goal that completes when its seconds have passed; videos and time skips shorten it.</summary>
public class TimerQuest : QuestBase
{
    private long _startTicks;
    private long _durationTicks;
    /// <summary>
    /// Set at the start and untouched by speed-ups, so skipped time counts as progress: of 100 s
    /// with 20 s passed, a skip of 40 s leaves 40 s, and the fraction is 1 - 40/100 = 0.6.
    /// </summary>
    private long _originalDurationTicks;
    private TimeSpan _activatedSpeedUp;

    /// <summary>
    /// Turns negative when the end has passed but no update has completed the quest yet, hence the
    /// clamps in the progress properties.
    /// </summary>
    public TimeSpan TimeLeftTillCompletion => new(EndTicks - LifeCycle.GameDateTimeLong);

    public TimeSpan PossibleSpeedUpTime => new(TimeLeftTillCompletion.Ticks / 2);

    /// <summary>How many videos have shortened the present wait.</summary>
    public int SkipsUsed { get; private set; }

    public bool NextTimeSkipCompletesQuest => SpeedUpRule.NextCompletes(Resources, SkipsUsed, TimeLeftTillCompletion);

    /// <summary>The time that has passed or was skipped, as a part of the duration at the start.</summary>
    public override float ProgressFraction =>
        State.Value == QuestState.Closed ? 0
        : Math.Clamp(1 - (float)TimeLeftTillCompletion.Ticks / Math.Max(1, _originalDurationTicks), 0, 1);

    public override string ProgressString =>
        (_startTicks <= 0 ? new TimeSpan(_durationTicks) : new TimeSpan(Math.Max(0, TimeLeftTillCompletion.Ticks))).ToOxaString();

    protected override bool ReportsToAnalytics => false;

    private long EndTicks => _startTicks + _durationTicks;

    public override void Init(QuestPrototype prototype, IQuestTriggerFactory triggers)
    {
        base.Init(prototype, triggers);
        RecalculateDuration(1);
    }

    /// <summary>
    /// Starts from the prototype's goal in seconds, so repeated factors do not pile up and earlier
    /// cuts are discarded: goal 90 with factor 0.5 gives 45 s.
    /// </summary>
    public void RecalculateDuration(double factor) =>
        _durationTicks = (long)(Prototype.Goal.ConvertTo().Long() * TimeSpan.TicksPerSecond * factor);

    /// <summary>The time left as of the last tick.</summary>
    public TimeSpan GetEndSpan() => new(_durationTicks - (long)Progress);

    /// <summary>The time that the next speed-up removes.</summary>
    public TimeSpan GetSpeedUpTime() => NextTimeSkipCompletesQuest ? TimeLeftTillCompletion : PossibleSpeedUpTime;

    public void SpeedUp()
    {
        if (NextTimeSkipCompletesQuest)
        {
            Complete();
            return;
        }
        // Stored before the cut, because the property halves whatever is left when it is read:
        // with 80 s left it gives 40 s now, but 20 s after Shorten.
        _activatedSpeedUp = PossibleSpeedUpTime;
        SkipsUsed++;
        Shorten(_activatedSpeedUp);
    }

    /// <summary>Moves the end closer; the next update completes the quest if that was enough.</summary>
    public void Shorten(TimeSpan span) => _durationTicks -= span.Ticks;

    /// <param name="amount">The game time in ticks.</param>
    public override void Update(double amount)
    {
        if (State.Value != QuestState.InProgress) return;
        _startTicks = LifeCycle.StartOfWait(_startTicks);
        Progress = amount - _startTicks;
        if (amount >= EndTicks) Complete();
    }

    public override void Complete()
    {
        base.Complete();
        SkipsUsed = 0;
    }

    public override void Reset()
    {
        base.Reset();
        // Restores the full duration, which speed-ups had cut.
        RecalculateDuration(1);
        SkipsUsed = 0;
        _startTicks = 0;
    }

    protected override void OnQuestStartInternal()
    {
        _startTicks = LifeCycle.GameDateTimeLong;
        _originalDurationTicks = _durationTicks;
    }

    protected override void SubscribeProgressInternal() => Follow(LifeCycle.SecondTick, _ => Update(LifeCycle.GameDateTimeLong));

    protected override QuestSave CreateSave() => new TimerQuestSave
    {
        StartTime = _startTicks,
        EndTime = EndTicks,
        EndTimeOriginal = _startTicks + _originalDurationTicks,
        ActivatedSpeedUp = _activatedSpeedUp,
        SpeedUpAmount = SkipsUsed,
        DurationTicks = _durationTicks,
    };

    protected override void LoadInternal(QuestSave save)
    {
        if (save is not TimerQuestSave timer) return;
        _startTicks = timer.StartTime;
        _originalDurationTicks = timer.EndTimeOriginal - timer.StartTime;
        _activatedSpeedUp = timer.ActivatedSpeedUp;
        SkipsUsed = timer.SpeedUpAmount;
        // EndTime is not read back, since start plus duration yields it again.
        _durationTicks = timer.DurationTicks;
    }

    /// <summary>A saved timer.</summary>
    public record TimerQuestSave : QuestSave
    {
        public long StartTime { get; init; }

        public long EndTime { get; init; }

        public long EndTimeOriginal { get; init; }

        public TimeSpan ActivatedSpeedUp { get; init; }

        public int SpeedUpAmount { get; init; }

        [JsonProperty("durationTicks"), SavedTicks]
        public long DurationTicks { get; init; }
    }
}
