namespace Engine.Timing;

/// <summary>The current world's frame time, in seconds.</summary>
public static class Time
{
    /// <summary>The longest scaled step. A slower frame slows the game down, instead of making it jump.</summary>
    public const double MaxDeltaTime = 1.0 / 30;

    public const float FixedDeltaTime = 0.02f;

    /// <summary>The tolerance for a sum of steps, since sixty steps of 1/60 s may add up to slightly less than a second.</summary>
    internal const double RoundingError = 1e-6;

    public static float DeltaTime => (float)World.Current.Time.Delta;

    public static float UnscaledDeltaTime => (float)World.Current.Time.UnscaledDelta;

    /// <summary>The scaled step without an upper limit, for income and countdowns, which a slow machine must not slow down.</summary>
    public static float FullDeltaTime => UnscaledDeltaTime * Scale;

    /// <summary>The sum of all scaled steps.</summary>
    public static double Elapsed => World.Current.Time.Elapsed;

    /// <summary>The sum of all unscaled steps. It does not advance while the world is away.</summary>
    public static double UnscaledElapsed => World.Current.Time.UnscaledElapsed;

    /// <summary>The time since the start, including time away.</summary>
    public static double RealTime => World.Current.Time.RealTime;

    public static int FrameCount => World.Current.Time.Frame;

    /// <summary><see cref="MaxDeltaTime"/>, unless a developer has set another limit.</summary>
    public static float LongestStep
    {
        get => (float)World.Current.Time.LongestStep;
        set => World.Current.Time.LongestStep = value;
    }

    /// <summary>The window updates the world at most this many times per second, whatever the refresh rate of the display.</summary>
    public static int TargetFrameRate
    {
        get => World.Current.Time.TargetFrameRate;
        set => World.Current.Time.TargetFrameRate = Math.Max(1, value);
    }

    public static float Scale
    {
        get => World.Current.Time.Scale;
        set => World.Current.Time.Scale = MathF.Max(0, value);
    }
}
