/*
 * Pure functions on floats and vectors; those that take a fraction clamp it with Clamp01, so they
 * do not overshoot their ends.
 */
namespace Engine.Maths;

/// <summary>Functions for interpolation and wrapping that <see cref="MathF"/> lacks.</summary>
public static class Mathf
{
    /// <summary>NaN becomes 0.</summary>
    public static float Clamp01(float value) => value > 0 ? MathF.Min(value, 1) : 0;

    public static float Lerp(float from, float to, float t) => float.Lerp(from, to, Clamp01(t));

    /// <summary>
    /// The equality test avoids dividing by zero. A descending range works too: from 10 to 0, the
    /// value 7.5 gives 0.25.
    /// </summary>
    public static float InverseLerp(float from, float to, float value) => from == to ? 0 : Clamp01((value - from) / (to - from));

    public static float SmoothStep(float from, float to, float t)
    {
        t = Clamp01(t);
        return float.Lerp(from, to, t * t * (3 - 2 * t));
    }

    public static float MoveTowards(float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + MathF.CopySign(1, to - from) * step;

    public static Vector2 MoveTowards(Vector2 from, Vector2 to, float step)
    {
        var distance = Vector2.Distance(from, to);
        // The zero test matters for a negative step, where equal points would otherwise divide by
        // zero.
        return distance <= step || distance == 0 ? to : from + (to - from) / distance * step;
    }

    /// <summary>The value wrapped into 0 to <paramref name="length"/>, also when negative.</summary>
    public static float Repeat(float value, float length) => value - MathF.Floor(value / length) * length;

    /// <summary>
    /// Rises to length, then falls back: with length 3, the value 4 gives 3 - |4 - 3| = 2.
    /// </summary>
    public static float PingPong(float value, float length) => length - MathF.Abs(Repeat(value, length * 2) - length);

    /// <summary>
    /// The tolerance is relative, so only 0 itself is approximately 0.
    /// </summary>
    public static bool Approximately(float a, float b) => MathF.Abs(b - a) <= 1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b));
}
