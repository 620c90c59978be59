namespace Engine.Maths;

/// <summary>The current world's random numbers. The whole state is one number, so a run can be saved and replayed.</summary>
public static class Rng
{
    private const int FloatSteps = 1 << 24;

    public static ulong State
    {
        get => World.Local<Source>().State;
        set => World.Local<Source>().State = value;
    }

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => Range(0, FloatSteps + 1) / (float)FloatSteps;

    public static Vector2 InsideUnitCircle
    {
        get
        {
            var (sin, cos) = MathF.SinCos(Value * MathF.Tau);
            return new Vector2(cos, sin) * MathF.Sqrt(Value);
        }
    }

    public static void Seed(int seed) => State = (ulong)seed;

    /// <summary>
    /// From <paramref name="min"/> up to, but without, <paramref name="max"/>; an empty range gives <paramref name="min"/>.
    /// </summary>
    public static int Range(int min, int max) => max <= min ? min : (int)(min + (long)(Next() % (ulong)((long)max - min)));

    /// <summary>Both ends are included.</summary>
    public static float Range(float min, float max) => float.Lerp(min, max, Value);

    // SplitMix64.
    private static ulong Next()
    {
        var source = World.Local<Source>();
        source.State += 0x9E3779B97F4A7C15;
        var mixed = source.State;
        mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        return mixed ^ mixed >> 31;
    }

    private sealed class Source
    {
        public ulong State = (ulong)(World.Current.Options.Seed ?? Random.Shared.NextInt64());
    }
}
