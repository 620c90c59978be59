namespace Tarnwick.Utils;

public static partial class Gate
{
    /// <summary>Measures seconds since its last update. The first question starts it and reports no elapsed time.</summary>
    public abstract class TimeBase<T> : GateBase where T : struct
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

    /// <summary>On the device's local wall clock.</summary>
    public sealed class SystemTime : TimeBase<DateTime>
    {
        protected override DateTime GetCurrent => Clock.Now;

        protected override double SecondsSince(DateTime time) => (GetCurrent - time).TotalSeconds;
    }

    /// <summary>On one of the clocks of <see cref="Time"/>.</summary>
    public abstract class EngineTime : TimeBase<double>
    {
        protected override double SecondsSince(double time) => GetCurrent - time;
    }

    /// <summary>On game time, which slows with the time scale.</summary>
    public sealed class PlexoTimeScaled : EngineTime
    {
        protected override double GetCurrent => Time.Elapsed;
    }

    /// <summary>On the real length of frames; it stands still while the game is away.</summary>
    public sealed class PlexoTimeUnScaled : EngineTime
    {
        protected override double GetCurrent => Time.UnscaledElapsed;
    }

    /// <summary>On real time, time away included.</summary>
    public sealed class PlexoTimeSinceStartup : EngineTime
    {
        protected override double GetCurrent => Time.RealTime;
    }
}
