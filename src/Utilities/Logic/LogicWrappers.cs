namespace Tarnwick.Utils;

/// <summary>Small state holders kept as fields instead of loose flags and counters.</summary>
public static partial class LogicWrappers
{
    /// <summary>A flag that <see cref="TryUseRequest"/> reads and resets.</summary>
    public sealed class Request
    {
        public bool IsRequested { get; private set; }

        /// <summary>Always returns true, so that it can be part of a condition.</summary>
        public bool CreateRequest()
        {
            IsRequested = true;
            return true;
        }

        public void Feed(bool createRequest) => IsRequested |= createRequest;

        public bool TryUseRequest()
        {
            var requested = IsRequested;
            IsRequested = false;
            return requested;
        }
    }

    /// <summary>Starts at 0, and is finished at 0 or below.</summary>
    public sealed class CountDown
    {
        public int Count { get; private set; }

        public bool IsFinished => Count <= 0;

        public void RemoveOne() => Count--;

        public void ResetCountDown(int newCount) => Count = newCount;

        public void AddToCountdown(int valueToAdd) => Count += valueToAdd;
    }

    /// <summary>Starts at 0, and is finished once it reaches its maximum.</summary>
    public sealed partial class CountUpToMax(int maxCount)
    {
        public int Count { get; private set; }

        public bool IsFinished { get => Count >= maxCount; set => Count = value ? maxCount : 0; }

        public void AddOne() => Count++;

        public void Restart() => IsFinished = false;
    }

    /// <summary>Starts finished, until <see cref="Restart"/>.</summary>
    public sealed partial class CountDownFromMax(int maxCount) : IGotReadOnlyName
    {
        public int Count { get; private set; }

        public bool IsFinished { get => Count <= 0; set => Count = value ? 0 : maxCount; }

        public void RemoveOne() => Count--;

        public void Restart() => IsFinished = false;

        public string GetReadOnlyName() => IsFinished ? "Finished" : $"{(maxCount - Count) * 100 / maxCount}% ({Count}/{maxCount})";
    }
}
