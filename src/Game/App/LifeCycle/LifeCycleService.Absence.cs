/*
 * Measures how long the player was away and lets one caller claim that time. LogIn sets
 * OfflineSpan from the stored log-out time and reopens the claim, TakeAbsence closes it, and only
 * then can SaveLogoutTime move the log-out time on. Leave and Return run this cycle when the focus
 * is lost and regained.
 */
namespace Game.App.LifeCycle;

public sealed partial class LifeCycleService
{
    private readonly Subject<bool> _focusGainedTimeLoaded = new();

    public Observable<bool> FocusGainedTimeLoaded => _focusGainedTimeLoaded;

    public TimeSpan OfflineSpan { get; private set; }

    public bool FirstSession { get; set; }

    public bool IsAbsencePaid { get; private set; }

    public DateTime GetLogoutTime() => _logOutTime;

    public void SaveLogoutTime()
    {
        // An absence that is not paid yet is measured from the old log-out time.
        if (IsAbsencePaid) _logOutTime = _gameDateTime;
    }

    /// <summary>
    /// Only the first call after LogIn has cleared the flag returns true, so an absence is claimed
    /// once.
    /// </summary>
    public bool TakeAbsence()
    {
        var wasPaid = IsAbsencePaid;
        IsAbsencePaid = true;
        return !wasPaid;
    }

    public bool IsWelcomeBackRequired() => IsWelcomeBackRequired(_gameDateTime - _logOutTime);

    public bool IsWelcomeBackRequired(TimeSpan absence) => resources.Get(Const.Settings.TimeSkip.WelcomeBackPause) <= absence.TotalMinutes;

    private void LogIn()
    {
        var history = TimeProvider.GetHistoricInfo();
        if (history == default)
        {
            Log.Error("Timer Data is default. Feeding TimeSpan.Zero");
            OfflineSpan = TimeSpan.Zero;
            return;
        }

        _logInTime = history.LogInTime;
        _gameDateTime = history.LogInTime;
        // Zero on a first start, when no log-out time is stored. Duration drops the sign: a clock
        // that was set back by an hour gives one hour, not minus one.
        OfflineSpan = _logOutTime == DateTime.MinValue ? TimeSpan.Zero : (_logInTime - _logOutTime).Duration();
        IsAbsencePaid = false;
    }

    private void Leave()
    {
        FirstSession = false;
        SaveLogoutTime();
        GameState.ChangeState(new OfflineGameGameState());
    }

    private async Task Return()
    {
        // The time must be read before LogIn uses it. The stream fires last, when OfflineSpan is
        // already new.
        await TimeProvider.GetTimeAsync();
        LogIn();
        GameState.ChangeState(new GameplayGameState());
        _focusGainedTimeLoaded.OnNext(true);
    }
}
