/*
 * Ties a play session together: start-up, log-in, clock, focus changes and the saved times.
 * Initialize attaches the host component, whose events feed the public streams, and starts reading
 * the time. Once the save is loaded, OnSaveLoaded waits for that time, logs in, starts the clock
 * and follows the focus. The state lives in the persistent fields, which must be filled before
 * LogIn compares the new time with the old log-out time.
 */
namespace Game.App.LifeCycle;

/// <summary>The save object of <see cref="LifeCycleService"/>. It is empty: the state is saved in single fields.</summary>
public sealed class LifeCycleSave;

/// <inheritdoc cref="ILifeCycleService"/>
public sealed partial class LifeCycleService(ResourceService resources)
    : ILifeCycleService, IInitializable, IManualPersistent, IAutoPersistent
{
#pragma warning disable IDE0052 // Nothing reads this field any more, but it is part of the save.
    [Persistent] private readonly DateTime _welcomeBackShownTime = DateTime.MaxValue;
#pragma warning restore IDE0052
    [Persistent] private DateTime _logInTime;
    [Persistent] private DateTime _logOutTime;
    [Persistent] private DateTime _gameDateTime;
    [Persistent] private TimeSpan _totalPlayTime;
    [Persistent] private long _sessionCount;
    [Persistent] private double _secondsLeft;
    [Persistent] private bool _ratingBonusGranted;
    [Persistent] private bool _ratingPauseStarted;

    private readonly GameEventsBehaviour _host = new();

    [Inject] private ITimeProvider TimeProvider { get; set; } = null!;
    [Inject] private IViewService Views { get; set; } = null!;
    [Inject] private IGameStateService GameState { get; set; } = null!;

    public Observable<bool> ApplicationFocusStream => _host.FocusChanged;

    public ReadOnlyReactiveProperty<bool> ApplicationPause => _host.Paused;

    public Observable<bool> ApplicationQuitStream => _host.Quitting;

    public Observable<float> UpdateStream => _host.Updated;

    public Observable<float> LateUpdateStream => _host.LateUpdated;

    public Observable<float> OnGUIStream => _host.GuiPassed;

    /// <summary>
    /// Becomes Loaded at the very end of OnSaveLoaded, so an exception on the way leaves it at
    /// Loading.
    /// </summary>
    public LoadingState LoadingState { get; private set; } = LoadingState.Loading;

    public TimeSpan TotalPlayTime { get => _totalPlayTime; set => _totalPlayTime = value; }

    public long SessionCount { get => _sessionCount; set => _sessionCount = value; }

    public Type SaveType => typeof(LifeCycleSave);

    public void Initialize()
    {
        // First in the hierarchy, so that the services update before the windows in each frame.
        World.Current.Root.AddChild(new GameObject("gameevents").Add(_host)).SendToBack();
        Screen.NeverSleeps = true;
        // Not awaited, so the time is read while other things load; WaitForTime picks up the
        // result.
        TimeProvider.GetTimeAsync().Forget();
    }

    public async Task OnSaveLoaded()
    {
        using (TwDebug.TimeProfiler.Instance["_lifeCycle"].Max("_timeProvider").Start()) await WaitForTime();
        LogIn();
        // A restart after a short absence continues the same session. After a longer one, a count
        // of 4 with an engine count of 9 gives Max(5, 9) = 9.
        if (IsWelcomeBackRequired()) _sessionCount = Math.Max(_sessionCount + 1, AnalyticService.EngineSessionCount);
        // Must follow the check above: on a first start the MinValue log-out time makes the
        // absence span centuries, and so the first session is counted.
        if (_logOutTime == DateTime.MinValue) _logOutTime = _logInTime;

        StartClock();
        // Subscribed after the first LogIn, so a focus change while the time is still awaited does
        // not run Leave or Return.
        ApplicationFocusStream.Subscribe(hasFocus =>
        {
            if (hasFocus) Return().Forget();
            else Leave();
        });
        if (_ratingPauseStarted) GiveBonusForRating();
        LoadingState = LoadingState.Loaded;
    }

    /// <summary>Updates the log-out time in every save, so that after a crash the absence starts at the last save.</summary>
    public object GetSave()
    {
        SaveLogoutTime();
        return new LifeCycleSave();
    }

    public void LoadSave(object save) { }

    public void LoadDefaults() { }

    /// <summary>
    /// Polls once a frame until the time is there or an attempt has failed. Only a failure shows
    /// the window, which stays until a retry succeeds. With FailedAttempts fixed at 0, as in
    /// LocalTimeProvider, it never appears.
    /// </summary>
    private async Task WaitForTime()
    {
        while (!TimeProvider.IsInitialized && TimeProvider.FailedAttempts == 0) await Wait.NextFrame;
        if (TimeProvider.IsInitialized) return;

        Views.Show(ViewType.NoConnectionWindowView).Forget();
        await Wait.Until(() => TimeProvider.IsInitialized);
        Views.Hide(ViewType.NoConnectionWindowView).Forget();
    }
}
