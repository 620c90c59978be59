namespace Game.App.LifeCycle;

/// <summary>The services' only connection to the main loop, and the owner of game time.</summary>
public interface ILifeCycleService : IService, ILoading, IResetable
{
    /// <summary>False when the player leaves (the window is minimised or closed), true on the return.</summary>
    Observable<bool> ApplicationFocusStream { get; }

    ReadOnlyReactiveProperty<bool> ApplicationPause { get; }

    Observable<bool> ApplicationQuitStream { get; }

    /// <summary>The game clock, once per full game second.</summary>
    Observable<DateTime> SecondTick { get; }

    Observable<DateTime> HalfMinuteTick { get; }

    /// <summary>The frame's duration in seconds, late in each frame.</summary>
    Observable<float> LateUpdateStream { get; }

    /// <summary>The frame's duration in seconds, each frame.</summary>
    Observable<float> UpdateStream { get; }

    /// <summary>The length of the last absence.</summary>
    TimeSpan OfflineSpan { get; }

    DateTime GameDateTime { get; }

    TimeSpan TotalPlayTime { get; set; }

    long SessionCount { get; set; }

    /// <summary>The game clock in ticks of 100 ns.</summary>
    long GameDateTimeLong { get; }

    /// <summary>Becomes true once the game clock runs.</summary>
    ReadOnlyReactiveProperty<bool> IsReadyGameTime { get; }

    /// <summary>Fires after the player has returned, the time was read again and the absence was paid.</summary>
    Observable<bool> FocusGainedTimeLoaded { get; }

    bool FirstSession { get; set; }

    /// <summary>Records the game clock as the log-out time, unless an earlier absence still waits to be paid.</summary>
    void SaveLogoutTime();

    DateTime GetLogoutTime();

    /// <summary>True once for each absence, for whoever pays <see cref="OfflineSpan"/>; only then can the log-out time move.</summary>
    bool TakeAbsence();

    bool IsWelcomeBackRequired();

    bool IsWelcomeBackRequired(TimeSpan absence);

    /// <summary>Starts or resumes the countdown after which the bonus for rating the game is paid.</summary>
    void GiveBonusForRating();
}
