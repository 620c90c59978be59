/*
 * Extends vectors, colours, quaternions and rectangles with conversions, component picks and
 * component-wise arithmetic. Apart from the Clamp for integer pairs, which changes its variable in
 * place, the methods return a new value and leave the argument as it was.
 */
namespace Tarnwick.Utils;

public static partial class TwMath
{
    /// <summary>
    /// Both bounds are inclusive. When from is above to, the result is to, whereas Math.Clamp would
    /// throw.
    /// </summary>
    public static void Clamp(ref this (int X, int Y) value, int from, int to) =>
        value = (Math.Min(Math.Max(value.X, from), to), Math.Min(Math.Max(value.Y, from), to));

    public static Vector4 ToVector4(this Color col) => col.ToVector();

    public static Vector4 ToVector4(this Quaternion q) => q.AsVector4();

    /// <summary>
    /// Stores (min, max) or (min, size). A rectangle from (1, 2) with size (3, 4) becomes (1, 2, 4,
    /// 6) or (1, 2, 3, 4), so ToRect needs the same flag to read it back.
    /// </summary>
    public static Vector4 ToVector4(this Rect rect, bool useMinMax) => rect.Min.ToVector4(useMinMax ? rect.Max : rect.Size);

    /// <summary>
    /// The remainder keeps the sign in C#, hence the added 1: -0.25 becomes 0.75. The second
    /// remainder brings 1.25 back to 0.25, and whole numbers give 0.
    /// </summary>
    public static Vector2 To01Space(this Vector2 vec) => new((vec.X % 1 + 1) % 1, (vec.Y % 1 + 1) % 1);

    public static Vector2 Floor(this Vector2 vec) => Vector2.Round(vec, MidpointRounding.ToNegativeInfinity);

    /// <summary>
    /// Snaps to the nearest multiple of by: 7 by 5 gives 5. Halves go to the even multiple, so 2.5
    /// by 5 gives 0. A by of 0 gives NaN.
    /// </summary>
    public static Vector3 RoundDiv(this Vector3 vec, float by) => Vector3.Round(vec / by) * by;

    public static Vector2 Clamp01(this Vector2 vec) => Vector2.Clamp(vec, Vector2.Zero, Vector2.One);

    public static Vector3 Clamp01(this Vector3 vec) => Vector3.Clamp(vec, Vector3.Zero, Vector3.One);

    public static Vector4 Clamp01(this Vector4 vec) => Vector4.Clamp(vec, Vector4.Zero, Vector4.One);

    public static Vector2 Abs(this Vector2 vec) => Vector2.Abs(vec);

    public static Vector3 Abs(this Vector3 vec) => Vector3.Abs(vec);

    public static Vector4 Abs(this Vector4 vec) => Vector4.Abs(vec);

    /// <summary>Rotates counter-clockwise.</summary>
    public static Vector2 Rotate(this Vector2 vec, float degrees) => vec.Rotate_Radians(float.DegreesToRadians(degrees));

    /// <summary>
    /// Turns about the origin: a quarter turn takes (1, 0) to (0, 1).
    /// </summary>
    public static Vector2 Rotate_Radians(this Vector2 vec, float radians) => Vector2.Transform(vec, Matrix3x2.CreateRotation(radians));

    /// <summary>The clockwise angle from straight up, in degrees from 0 to 360.</summary>
    public static float Angle(this Vector2 vec) => float.RadiansToDegrees(MathF.Atan2(vec.X, vec.Y)) + (vec.X < 0 ? 360 : 0);

    public static Vector2 YX(this Vector2 vec) => new(vec.Y, vec.X);

    public static Vector2 X(this Vector2 vec, float x) => vec with { X = x };

    public static Vector2 Y(this Vector2 vec, float y) => vec with { Y = y };

    public static Vector3 ToVector3(this Vector2 v2xy, float z = 0) => new(v2xy, z);

    /// <summary>
    /// The second component becomes Z, not Y; XZ reverses this.
    /// </summary>
    public static Vector3 ToVector3XZ(this Vector2 v2xz, float y = 0) => new(v2xz.X, y, v2xz.Y);

    public static Vector4 ToVector4(this Vector2 v2xy, float z = 0, float w = 0) => new(v2xy, z, w);

    public static Vector4 ToVector4(this Vector2 v2xy, Vector2 v2zw) => new(v2xy, v2zw.X, v2zw.Y);

    public static Vector2 XY(this Vector3 vec) => new(vec.X, vec.Y);

    public static Vector2 YX(this Vector3 vec) => new(vec.Y, vec.X);

    public static Vector2 XZ(this Vector3 vec) => new(vec.X, vec.Z);

    public static Vector3 Y(this Vector3 vec, float y) => vec with { Y = y };

    public static Vector3 Z(this Vector3 vec, float z) => vec with { Z = z };

    public static Vector4 ToVector4(this Vector3 v3xyz, float w = 0) => new(v3xyz, w);

    public static Vector3 XYZ(this Vector4 vec) => vec.AsVector3();

    public static Vector2 XY(this Vector4 vec) => vec.AsVector2();

    public static Vector2 ZW(this Vector4 vec) => new(vec.Z, vec.W);

    public static Vector2 XW(this Vector4 vec) => new(vec.X, vec.W);

    public static Vector2 ZY(this Vector4 vec) => new(vec.Z, vec.Y);

    public static Rect ToRect(this Vector4 vec, bool usingMinMax) =>
        usingMinMax ? Rect.Between(vec.XY(), vec.ZW()) : new(vec.XY(), vec.ZW());
}
