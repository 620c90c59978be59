/*
 * Drives R3 from the frames of a world instead of system timers. Install sets providers for the
 * whole process, and these look up World.Current on each call, so a timer or frame stream joins
 * the world in which it is created. Step then fires the due timers before it advances the frame
 * streams.
 */
using R3;

namespace Engine.Timing;

/// <summary>Runs the timers and frame events of R3 on one world's unscaled time.</summary>
internal sealed class ReactiveClock
{
    private readonly List<FrameTimer> _timers = [];
    private readonly List<IFrameRunnerWorkItem?> _frameWork = [];

    public static void Install()
    {
        ObservableSystem.DefaultTimeProvider = new Timers();
        ObservableSystem.DefaultFrameProvider = new Frames();
        ObservableSystem.RegisterUnhandledExceptionHandler(static exception => Log.Exception(exception, "a subscriber"));
    }

    public void Step(FrameTime time)
    {
        // Callbacks can only append timers or mark them disposed, so the indexes hold. A timer
        // created here waits for the next frame, even with a due time of zero.
        for (int i = 0, count = _timers.Count; i < count; i++) _timers[i].FireIfDue(time.UnscaledElapsed);
        _timers.RemoveAll(static timer => timer.IsDisposed);

        for (int i = 0, count = _frameWork.Count; i < count; i++)
        {
            // Finished work leaves a null, removed after the loop, so that no index shifts while
            // work is running.
            if (!MoveNext(_frameWork[i]!, time.Frame)) _frameWork[i] = null;
        }

        _frameWork.RemoveAll(static work => work is null);
    }

    private static bool MoveNext(IFrameRunnerWorkItem work, int frame)
    {
        try
        {
            return work.MoveNext(frame);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "a frame stream");
            // False ends the failed stream, while the others still run.
            return false;
        }
    }

    private sealed class Frames : FrameProvider
    {
        public override long GetFrameCount() => Time.FrameCount;

        public override void Register(IFrameRunnerWorkItem callback) => World.Current.Reactive._frameWork.Add(callback);
    }

    private sealed class Timers : TimeProvider
    {
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override TimeZoneInfo LocalTimeZone => Clock.Zone;

        public override DateTimeOffset GetUtcNow() => Clock.UtcNow;

        /// <summary>
        /// Intervals follow unscaled frame time, which stands still while the world is away, unlike
        /// GetUtcNow.
        /// </summary>
        public override long GetTimestamp() => TimeSpan.FromSeconds(Time.UnscaledElapsed).Ticks;

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            var timer = new FrameTimer(callback, state);
            timer.Change(dueTime, period);
            World.Current.Reactive._timers.Add(timer);
            return timer;
        }
    }

    private sealed class FrameTimer(TimerCallback callback, object? state) : ITimer
    {
        private double _dueAt;
        private double _period;

        public bool IsDisposed { get; private set; }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            // A negative due time, such as Timeout.InfiniteTimeSpan, switches the timer off until
            // the next Change.
            _dueAt = dueTime < TimeSpan.Zero ? double.PositiveInfinity : Time.UnscaledElapsed + dueTime.TotalSeconds;
            _period = period <= TimeSpan.Zero ? double.PositiveInfinity : period.TotalSeconds;
            return !IsDisposed;
        }

        // After a long frame, a repeating timer fires only once, not once for each missed period.
        public void FireIfDue(double now)
        {
            if (IsDisposed || now < _dueAt - Time.RoundingError) return;
            // Set before the callback, so that a Change made there wins. With a period of 1 s, a
            // timer due at 10 s that fires at 13.5 s is next due at 13.5 s, then at 14.5 s;
            // without a period, never.
            _dueAt = Math.Max(_dueAt + _period, now);
            Log.Guard((callback, state), static due => due.callback(due.state), "a timer");
        }

        public void Dispose() => IsDisposed = true;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
