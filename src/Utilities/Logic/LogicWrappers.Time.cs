namespace Tarnwick.Utils;

public static partial class LogicWrappers
{
    /// <summary>An end time on the scaled game clock. A fresh timer is finished.</summary>
    public sealed class Timer
    {
        private double _endTime;

        public bool IsInitialized { get; private set; }

        public bool IsFinished => Time.Elapsed >= _endTime;

        public void Restart(float seconds) => EndAt(Time.Elapsed + seconds);

        /// <summary>Like <see cref="Restart"/>, but never shortens a running timer.</summary>
        public void SetMax(float seconds) => EndAt(Math.Max(_endTime, Time.Elapsed + seconds));

        public void Clear() => IsInitialized = false;

        private void EndAt(double time)
        {
            IsInitialized = true;
            _endTime = time;
        }
    }

    /// <summary>Turns scaled game time into whole segments; the remainder carries over.</summary>
    /// <param name="returnOnFirstRequest">Segments returned by the first request in advance; later requests return that many fewer.</param>
    public sealed class TimeFixedSegmenter(float segmentLength, int returnOnFirstRequest = 0)
    {
        private double? _lastTime;

        public int GetSegmentsWithouUpdate() => GetSegmentsWithouUpdate(segmentLength);

        public int GetSegmentsWithouUpdate(float segment)
        {
            if (_lastTime is { } last) return (int)Math.Floor((Time.Elapsed - last) / segment);

            _lastTime = Time.Elapsed;
            return returnOnFirstRequest;
        }

        public int GetSegmentsAndUpdate() => GetSegmentsAndUpdate(segmentLength);

        public int GetSegmentsAndUpdate(float segment)
        {
            var segments = GetSegmentsWithouUpdate(segment);
            _lastTime += segments * (double)segment;
            return segments;
        }

        public void Reset() => _lastTime = null;
    }
}
