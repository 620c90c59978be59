namespace Tarnwick.Utils;

/// <summary>Small helpers for numbers, vectors and curves.</summary>
public static partial class TwMath
{
    /// <summary>Vectors and colours whose squared distance is below this count as equal.</summary>
    public const float EqualDistanceSquared = 1e-5f * 1e-5f;

    private const float SameRotationDot = 0.999999f;

    public static bool SameColor(Color a, Color b) => Vector4.DistanceSquared(a.ToVector(), b.ToVector()) < EqualDistanceSquared;

    /// <summary>A counter-clockwise rotation in the plane of the canvas.</summary>
    public static Quaternion RotationAroundZ(float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees));

    /// <summary>Whether the components are nearly equal. A quaternion and its negation differ here, although they rotate alike.</summary>
    public static bool SameQuaternion(Quaternion a, Quaternion b) => Quaternion.Dot(a, b) > SameRotationDot;

    /// <summary>The angle between two rotations in degrees.</summary>
    public static float AngleBetween(Quaternion a, Quaternion b)
    {
        var dot = MathF.Abs(Quaternion.Dot(a, b));
        return dot > SameRotationDot ? 0 : float.RadiansToDegrees(MathF.Acos(dot) * 2);
    }
}
