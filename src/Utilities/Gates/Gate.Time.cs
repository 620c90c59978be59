namespace Tarnwick.Utils;

public static partial class Gate
{
    /// <summary>Measures the seconds since its last update. The first query starts it and returns 0.</summary>
    public abstract partial class TimeBase<T> : GateBase where T : struct
    {
        private T _lastTime;

        public T LastTime
        {
            get
            {
                WasInitialized();
                return _lastTime;
            }
            set
            {
                ValueIsDefined = true;
                _lastTime = value;
            }
        }

        protected abstract T GetCurrent { get; }

        public void Update() => _lastTime = GetCurrent;

        public double GetDeltaWithoutUpdate() => WasInitialized() ? SecondsSince(_lastTime) : 0;

        public double GetSecondsDeltaAndUpdate()
        {
            var delta = GetDeltaWithoutUpdate();
            Update();
            return delta;
        }

        public bool TryUpdateIfTimePassed(double secondsPassed)
        {
            var passed = WasInitialized() && SecondsSince(_lastTime) >= secondsPassed;
            if (passed) Update();
            return passed;
        }

        public bool TryUpdateIfTimePassed(double secondsPassed, out bool wasInitialized)
        {
            wasInitialized = ValueIsDefined;
            return TryUpdateIfTimePassed(secondsPassed);
        }

        protected abstract double SecondsSince(T time);

        private bool WasInitialized()
        {
            if (ValueIsDefined) return true;

            LastTime = GetCurrent;
            return false;
        }
    }

    /// <summary>Uses the device's local time.</summary>
    public sealed class SystemTime : TimeBase<DateTime>
    {
        protected override DateTime GetCurrent => Clock.Now;

        protected override double SecondsSince(DateTime time) => (GetCurrent - time).TotalSeconds;
    }

    /// <summary>Uses one of the clocks of <see cref="Time"/>.</summary>
    public abstract class EngineTime : TimeBase<double>
    {
        protected override double SecondsSince(double time) => GetCurrent - time;
    }

    /// <summary>Uses game time, which depends on the time scale.</summary>
    public sealed class PlexoTimeScaled : EngineTime
    {
        protected override double GetCurrent => Time.Elapsed;
    }

    /// <summary>Uses the unscaled time of frames, which stops while the game is paused in the background.</summary>
    public sealed class PlexoTimeUnScaled : EngineTime
    {
        protected override double GetCurrent => Time.UnscaledElapsed;
    }

    /// <summary>Uses real time, including time in the background.</summary>
    public sealed class PlexoTimeSinceStartup : EngineTime
    {
        protected override double GetCurrent => Time.RealTime;
    }
}
