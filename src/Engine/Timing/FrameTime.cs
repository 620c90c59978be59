/*
 * Holds a world's scaled, unscaled and real clocks, which Advance moves together, and a debt of
 * scaled time that TakeFixedStep pays off.
 */
namespace Engine.Timing;

/// <summary>The values behind <see cref="Time"/>, for one world.</summary>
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
    public double LongestStep { get; set; } = Time.MaxDeltaTime;
    public int TargetFrameRate { get; set; } = 60;

    public void Advance(double seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        // The limit applies before the scale: 0.1 s at scale 2 gives 2/30 s.
        Delta = Math.Min(seconds, LongestStep) * Scale;
        Elapsed += Delta;
        UnscaledElapsed += seconds;
        RealTime += seconds;
        _owedToFixedSteps += Delta;
    }

    /// <summary>
    /// Pays for one step per call: a debt of 0.05 s allows two, and about 0.01 s stays for later
    /// frames.
    /// </summary>
    public bool TakeFixedStep()
    {
        if (_owedToFixedSteps < Time.FixedDeltaTime) return false;
        _owedToFixedSteps -= Time.FixedDeltaTime;
        return true;
    }
}
