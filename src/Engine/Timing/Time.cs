namespace Engine.Timing;

/// <summary>The current world's frame time, in seconds.</summary>
public static class Time
{
    /// <summary>The longest scaled step: a slow frame slows the game down in place of making it jump.</summary>
    public const double MostDeltaTime = 1.0 / 30;

    public const float FixedDeltaTime = 0.02f;

    public static float DeltaTime => (float)World.Current.Time.Delta;

    public static float UnscaledDeltaTime => (float)World.Current.Time.UnscaledDelta;

    /// <summary>The sum of all scaled steps.</summary>
    public static double Elapsed => World.Current.Time.Elapsed;

    /// <summary>The sum of all frames' real lengths; it stands still while the game is away.</summary>
    public static double UnscaledElapsed => World.Current.Time.UnscaledElapsed;

    /// <summary>Since the start, time away included.</summary>
    public static double RealTime => World.Current.Time.RealTime;

    public static int FrameCount => World.Current.Time.Frame;

    public static float Scale
    {
        get => World.Current.Time.Scale;
        set => World.Current.Time.Scale = MathF.Max(0, value);
    }
}

internal sealed class FrameTime
{
    private double _owedToFixedSteps;

    public double Delta { get; private set; }
    public double UnscaledDelta { get; private set; }
    public double Elapsed { get; private set; }
    public double UnscaledElapsed { get; private set; }
    public double RealTime { get; set; }
    public int Frame { get; private set; }
    public float Scale { get; set; } = 1;

    public void Advance(double seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        Delta = Math.Min(seconds, Time.MostDeltaTime) * Scale;
        Elapsed += Delta;
        UnscaledElapsed += seconds;
        RealTime += seconds;
        _owedToFixedSteps += Delta;
    }

    public bool TakeFixedStep()
    {
        if (_owedToFixedSteps < Time.FixedDeltaTime) return false;
        _owedToFixedSteps -= Time.FixedDeltaTime;
        return true;
    }
}
