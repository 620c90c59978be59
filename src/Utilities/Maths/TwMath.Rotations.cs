/*
 * Converts between unit quaternions and degrees about the axes; both directions must keep the same
 * axis order, or a round trip would give another rotation.
 */
namespace Tarnwick.Utils;

public static partial class TwMath
{
    private const float GimbalLock = 0.99999f;

    /// <summary>The degrees about each axis, from 0 to 360. They are applied in the order Z, X, Y.</summary>
    public static Vector3 ToEulerAngles(Quaternion rotation)
    {
        var (x, y, z, w) = (rotation.X, rotation.Y, rotation.Z, rotation.W);
        var sine = 2 * (w * x - y * z);
        // Rounding can push the sine just past 1, where Asin would give NaN.
        var aboutX = MathF.Asin(Math.Clamp(sine, -1, 1));
        // Within about 0.26 degrees of straight up or down, Y and Z turn about the same axis, so Y
        // takes the whole turn and Z stays 0.
        var angles = MathF.Abs(sine) > GimbalLock
            ? new Vector3(aboutX, 2 * MathF.Atan2(y, w), 0)
            : new Vector3(aboutX, MathF.Atan2(2 * (x * z + w * y), 1 - 2 * (x * x + y * y)),
                MathF.Atan2(2 * (x * y + w * z), 1 - 2 * (x * x + z * z)));
        return new Vector3(Degrees(angles.X), Degrees(angles.Y), Degrees(angles.Z));

        // Brings -90 to 270, and 360 to 0.
        static float Degrees(float radians) => (float.RadiansToDegrees(radians) + 360) % 360;
    }

    /// <inheritdoc cref="ToEulerAngles"/>
    public static Quaternion FromEulerAngles(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(degrees.Y), float.DegreesToRadians(degrees.X),
        float.DegreesToRadians(degrees.Z));
}
