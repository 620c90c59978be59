namespace Game.Economy.TimeSkips;

/// <summary>Moves the economy forward in one go, for a bought skip or for the time the player was away.</summary>
public interface ITimeSkipService : IService
{
    /// <summary>The next video skip needs no video and does not count against the ration.</summary>
    bool IsDocFree { get; }

    /// <summary>Every skip that leaves the game clock where it is; timers move their own ends by the span.</summary>
    Observable<TimeSpan> Skipped { get; }

    Observable<OfflineIncomeData> OfflineSkipped { get; }
    bool TimeTravelViewEnabled { get; }

    /// <summary>Skips and always counts, leaving a free skip unused.</summary>
    void Skip(TimeSkipType type, TimeSpan span);

    /// <summary>The player's skip. The caller takes the payment and asks <see cref="CanSkipTime"/> first.</summary>
    void Skip(TimeSkipType type, long ticks);

    /// <summary>Plays through an absence that began at the log-out time.</summary>
    void OfflineSkip(TimeSpan span);

    /// <summary>Until the ration of skips is renewed; negative when none has been used.</summary>
    TimeSpan GetTimeLeftBeforeReset();

    bool CanSkipTime(TimeSkipType type);
    int GitTimeSkipUsedCount(TimeSkipType type);

    /// <summary>Queues the time-skip popup, at most once a run, when the player is stuck for money.</summary>
    bool TryAutoShowTimeSkipOffer();
}
