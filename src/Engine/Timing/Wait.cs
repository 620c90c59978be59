namespace Engine.Timing;

/// <summary>Something that a routine can yield and a task can await, such as a wait, a routine, a tween or a clip.</summary>
public interface IWaitable
{
    bool IsDone { get; }
}

/// <summary>Waits for routines. Each starts when it is created, and lasts at least until the next frame.</summary>
public static class Wait
{
    public static readonly IWaitable NextFrame = Until(static () => true);

    /// <summary>Ends after the current frame has been drawn.</summary>
    public static readonly IWaitable EndOfFrame = Until(static () => true);

    public static IWaitable Seconds(double seconds) => Reach(static () => Time.Elapsed, seconds);

    public static IWaitable RealSeconds(double seconds) => Reach(static () => Time.RealTime, seconds);

    public static IWaitable Frames(int count) => Reach(static () => Time.FrameCount, count);

    public static IWaitable Until(Func<bool> condition) => new Condition(condition);

    public static IWaitable While(Func<bool> condition) => new Condition(() => !condition());

    private static Condition Reach(Func<double> clock, double length)
    {
        var end = clock() + length - Time.RoundingError;
        return new Condition(() => clock() >= end);
    }

    private sealed class Condition(Func<bool> holds) : IWaitable
    {
        public bool IsDone => holds();
    }
}
