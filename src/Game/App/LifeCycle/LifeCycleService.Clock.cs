/*
 * Advances game time in fixed steps of half a second, fed by the unscaled frame time. StartClock
 * subscribes to UpdateStream, AdvanceClock collects the frame times, and UpdateTime ticks the
 * provider, copies its time and fires the streams. OnSaveLoaded calls StartClock after LogIn, so
 * the first step continues from the log-in time.
 */
namespace Game.App.LifeCycle;

public sealed partial class LifeCycleService
{
    private const float StepSeconds = 0.5f;
    private const double RoundingError = 1e-6;
    private const int StepsPerSecond = 2;
    private const int StepsPerHalfMinute = 60;

    private readonly Subject<DateTime> _secondTick = new();
    private readonly Subject<DateTime> _halfMinuteTick = new();
    private readonly ReactiveProperty<bool> _isReadyGameTime = new();
    private double _sinceStep;
    private long _steps;

    public Observable<DateTime> SecondTick => _secondTick;

    public Observable<DateTime> HalfMinuteTick => _halfMinuteTick;

    public ReadOnlyReactiveProperty<bool> IsReadyGameTime => _isReadyGameTime;

    public DateTime GameDateTime => _gameDateTime;

    public long GameDateTimeLong => _gameDateTime.Ticks;

    private void StartClock()
    {
        UpdateStream.Subscribe(_ => AdvanceClock(Time.UnscaledDeltaTime));
        _isReadyGameTime.Value = true;
    }

    // Carries the remainder over. Otherwise the game clock would lag behind the device's, and the lag would count as time away.
    private void AdvanceClock(float seconds)
    {
        _sinceStep += seconds;
        // A frame of 1.3 s runs two steps and leaves 0.3 s for the next. The tolerance still
        // accepts a sum that rounding has left just below 0.5.
        for (; _sinceStep >= StepSeconds - RoundingError; _sinceStep -= StepSeconds) UpdateTime();
    }

    private void UpdateTime()
    {
        TimeProvider.Tick(StepSeconds);
        _gameDateTime = TimeProvider.GetNow();

        _steps++;
        // Two steps make one second, so the play time grows in whole seconds and only while the
        // clock runs.
        if (_steps % StepsPerSecond == 0)
        {
            if (_updateTimeLogEnabled) Log.Info($"UpdateTime: Game time updated, current time is: {_gameDateTime}");
            _totalPlayTime += TimeSpan.FromSeconds(1);
            _secondTick.OnNext(_gameDateTime);
        }
        // 60 steps of 0.5 s are 30 s. On such a step the second stream has already fired.
        if (_steps % StepsPerHalfMinute == 0) _halfMinuteTick.OnNext(_gameDateTime);
    }
}
