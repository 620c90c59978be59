namespace Game.Economy.TimeSkips;

/// <summary>Moves the economy forward in one go, for a bought skip or for the time the player was away.</summary>
public interface ITimeSkipService : IService
{
    /// <summary>Whether the next video skip needs no video and does not count against the limit.</summary>
    bool IsDocFree { get; }

    /// <summary>Every skip but <see cref="OfflineSkip"/>. The game clock does not change, so timers subtract the span themselves.</summary>
    Observable<TimeSpan> Skipped { get; }

    Observable<OfflineIncomeData> OfflineSkipped { get; }
    bool TimeTravelViewEnabled { get; }

    /// <summary>Skips the time and always counts against the limit; <see cref="IsDocFree"/> stays as it is.</summary>
    void Skip(TimeSkipType type, TimeSpan span);

    /// <summary>The skip that the player buys. Callers check <see cref="CanSkipTime"/> and take the payment first.</summary>
    void Skip(TimeSkipType type, long ticks);

    /// <summary>Simulates an absence that began at the log-out time, and applies its result.</summary>
    void OfflineSkip(TimeSpan span);

    /// <summary>The time until the used skips are forgotten; negative when none has been used.</summary>
    TimeSpan GetTimeLeftBeforeReset();

    /// <summary>The price of a skip for cryptals.</summary>
    int CryptalPrice { get; }

    /// <summary>The length of a skip of this type.</summary>
    TimeSpan GetSpan(TimeSkipType type);

    /// <summary>Makes a skip for cryptals. Returns false if there are too few. Callers check <see cref="CanSkipTime"/> first.</summary>
    bool TryBuySkip();

    /// <summary>Makes the skip for which the player has watched a video.</summary>
    void SkipForVideo();

    bool CanSkipTime(TimeSkipType type);
    int GitTimeSkipUsedCount(TimeSkipType type);

    /// <summary>Queues the time-skip popup when the player lacks money to go on, at most once until the game is restarted.</summary>
    bool TryAutoShowTimeSkipOffer();
}
