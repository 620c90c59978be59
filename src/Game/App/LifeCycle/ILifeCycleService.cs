namespace Game.App.LifeCycle;

/// <summary>Publishes the events of the main loop to the services, and owns the game clock.</summary>
public interface ILifeCycleService : IService, ILoading, IResetable
{
    /// <summary>Emits false when the window is minimised or closed, and true when the player returns.</summary>
    Observable<bool> ApplicationFocusStream { get; }

    ReadOnlyReactiveProperty<bool> ApplicationPause { get; }

    Observable<bool> ApplicationQuitStream { get; }

    /// <summary>Emits the game clock once per game second.</summary>
    Observable<DateTime> SecondTick { get; }

    Observable<DateTime> HalfMinuteTick { get; }

    /// <summary>Emits the frame's duration in seconds, after all updates of the frame.</summary>
    Observable<float> LateUpdateStream { get; }

    /// <summary>Emits the frame's duration in seconds.</summary>
    Observable<float> UpdateStream { get; }

    /// <summary>Emits the frame's duration in each pass of the GUI. There are passes from the first use of this property on.</summary>
    Observable<float> OnGUIStream { get; }

    /// <summary>The length of the last absence.</summary>
    TimeSpan OfflineSpan { get; }

    DateTime GameDateTime { get; }

    TimeSpan TotalPlayTime { get; set; }

    long SessionCount { get; set; }

    /// <summary>The game clock in ticks of 100 ns.</summary>
    long GameDateTimeLong { get; }

    /// <summary>
    /// The start of a wait in ticks, or the present if it would lie in the future. Then the computer's clock was set back, and the wait
    /// begins anew: otherwise it would take longer than it should. Everything that waits asks for it once a second.
    /// </summary>
    long StartOfWait(long start) => Math.Min(start, GameDateTimeLong);

    /// <summary>Becomes true once the game clock runs.</summary>
    ReadOnlyReactiveProperty<bool> IsReadyGameTime { get; }

    /// <summary>Emits after a return, when the time has been read again and the offline income has been paid.</summary>
    Observable<bool> FocusGainedTimeLoaded { get; }

    bool FirstSession { get; set; }

    /// <summary>Sets the log-out time to the game clock, unless the last absence has not been paid yet.</summary>
    void SaveLogoutTime();

    DateTime GetLogoutTime();

    /// <summary>False from the start or a return until the offline income is paid.</summary>
    bool IsAbsencePaid { get; }

    /// <summary>Returns true once per absence; the caller then has to pay the income of <see cref="OfflineSpan"/>.</summary>
    bool TakeAbsence();

    bool IsWelcomeBackRequired();

    bool IsWelcomeBackRequired(TimeSpan absence);

    /// <summary>Pays the cryptals for opening the rating window, and returns their number.</summary>
    int GiveBonusForRateWindow();

    /// <summary>Starts or resumes the countdown to the bonus for rating the game.</summary>
    void GiveBonusForRating();
}
