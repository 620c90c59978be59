namespace Game.App.Helpers;

/// <summary>Small functions on numbers, dates and points.</summary>
public static class Utils
{
    public static DateTime startDate => DateTimeUtils.startDate;

    public static double GetUnixTimeFor(DateTime time) => time.GetUnixTime();

    public static string FormatSplash(DateTime time) => time.FormatSplash();

    public static int MonthDifference(DateTime first, DateTime second) => first.MonthDifference(second);

    public static List<T> MakeList<T>(params T[] items) => [.. items];

    public static void CopyDictionary<TKey, TValue>(Dictionary<TKey, TValue> source, Dictionary<TKey, TValue> destination)
        where TKey : notnull => destination.CopyFrom(source);

    public static double RandomRange(double min, double max) => min + (max - min) * Rng.Range(0, int.MaxValue) / int.MaxValue;

    public static double Clamp01(double value) => TwMath.Clamp01(value);

    public static bool IsWholeNumber(float value) => float.IsInteger(value);

    public static uint JenkinsOneAtATimeHash(string text)
    {
        uint hash = 0;
        foreach (var unit in text)
        {
            hash += unit;
            hash += hash << 10;
            hash ^= hash >> 6;
        }
        hash += hash << 3;
        hash ^= hash >> 11;
        return hash + (hash << 15);
    }

    public static Vector2 Orthogonal(Vector2 vector) => vector.Y == 0 ? Vector2.UnitY : Vector2.Normalize(new(1, -vector.X / vector.Y));

    /// <summary>A control point for a curve between two points. The factors are fractions of their distance, along and beside it.</summary>
    public static Vector2 ControlPoint(Vector2 first, Vector2 second, float linearFactor, float orthoFactor, int side)
    {
        var line = second - first;
        var offset = Orthogonal(line) * line.Length() * orthoFactor;
        return first + line * linearFactor + (side < 0 ? -offset : offset);
    }

    /// <summary>Resets scale and position, for an object that was moved to a new parent.</summary>
    public static void Reset(this GameObject? target)
    {
        if (target is null) return;
        target.Scale = Vector2.One;
        target.Position = Vector2.Zero;
    }
}
