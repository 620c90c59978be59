namespace Tarnwick.Lerp;

public static partial class LerpUtils
{
    public static float DistanceRgb(this Color col, Color other) => col.DistanceRgba(other, ColorMask.Color);

    /// <summary>Weights alpha as much as the three colour channels together.</summary>
    public static float DistanceRgba(this Color col, Color other) => col.DistanceRgb(other) * 0.33f + MathF.Abs(col.A - other.A);

    public static float DistanceRgba(this Color col, Color other, ColorMask mask) =>
        Vector4.Dot(Vector4.Abs(col.ToVector() - other.ToVector()), mask.ToVector4());

    /// <summary>Changes all four channels; the speed applies to the distance of the three colour channels.</summary>
    public static Color LerpBySpeed(Color from, Color to, float speed, bool unscaledTime) =>
        Color.Lerp(from, to, SpeedToPortion(speed, from.DistanceRgb(to), unscaledTime));

    public static Color LerpRgb(Color from, Color to, float speed, out float portion, bool unscaledTime)
    {
        portion = SpeedToPortion(speed, from.DistanceRgb(to), unscaledTime);
        return Color.Lerp(from, to, portion).WithAlpha(from.A);
    }

    public static Color LerpRgba(Color from, Color to, float speed, out float portion, bool unscaledTime)
    {
        portion = SpeedToPortion(speed, from.DistanceRgba(to), unscaledTime);
        return Color.Lerp(from, to, portion);
    }
}
