/*
 * Moves numbers, vectors and rotations towards a target at a given speed. Except in the
 * direction-first method, the speed becomes a portion, this frame's step divided by the remaining
 * distance and at most 1, so the interpolation cannot overshoot. The IsLerping methods test for
 * arrival and otherwise write the new value into from; the LerpBySpeed methods return it, and the
 * caller has to store it.
 */
namespace Tarnwick.Lerp;

// The IsLerping methods return true in every frame that changed the value, including the one that reaches the target.
public static partial class LerpUtils
{
    public static bool IsLerpingBySpeed(ref float from, float to, float speed, bool unscaledTime)
    {
        // Inside the tolerance, from keeps its value and is not set to the target.
        if (Mathf.Approximately(from, to)) return false;

        from = LerpBySpeed(from, to, speed, unscaledTime);
        return true;
    }

    /// <summary>Always on scaled time.</summary>
    public static bool IsLerpingBySpeed(ref double from, double to, double speed)
    {
        var distance = Math.Abs(to - from);
        // Also guards the division below. The limit is so close to zero that the value goes on
        // until it equals the target.
        if (distance < double.Epsilon * 10) return false;

        // SpeedToPortion takes floats, so the portion is calculated here in double. From 0 to 10
        // at speed 5, a frame of 0.1 s gives the portion 0.05 and the value 0.5.
        from = double.Lerp(from, to, TwMath.Clamp01(Time.DeltaTime * speed / distance));
        return true;
    }

    public static bool IsLerpingBySpeed(ref Vector2 from, Vector2 to, float speed, bool unscaledTime)
    {
        var point = from.ToVector3();
        var moved = IsLerpingBySpeed(ref point, to.ToVector3(), speed, unscaledTime);
        from = point.XY();
        return moved;
    }

    public static bool IsLerpingBySpeed(ref Vector3 from, Vector3 to, float speed, bool unscaledTime)
    {
        if (Vector3.DistanceSquared(from, to) < TwMath.EqualDistanceSquared) return false;

        from = LerpBySpeed(from, to, speed, unscaledTime);
        return true;
    }

    public static double LerpBySpeed(double from, double to, double speed)
    {
        // Changes only the local copy of from, which is then returned.
        IsLerpingBySpeed(ref from, to, speed);
        return from;
    }

    public static float LerpBySpeed(float from, float to, float speed, bool unscaledTime) =>
        LerpBySpeed(from, to, speed, out _, unscaledTime);

    public static float LerpBySpeed(float from, float to, float speed, out float portion, bool unscaledTime)
    {
        // From 2 to 6 at speed 10, a frame of 0.1 s covers 1 of 4, so the portion is 0.25 and the
        // result 3.
        portion = SpeedToPortion(speed, to - from, unscaledTime);
        return float.Lerp(from, to, portion);
    }

    public static Vector2 LerpBySpeed(Vector2 from, Vector2 to, float speed, bool unscaledTime) =>
        LerpBySpeed(from, to, speed, out _, unscaledTime);

    public static Vector2 LerpBySpeed(Vector2 from, Vector2 to, float speed, out float portion, bool unscaledTime = false)
    {
        portion = SpeedToPortion(speed, Vector2.Distance(from, to), unscaledTime);
        return Vector2.Lerp(from, to, portion);
    }

    public static Vector3 LerpBySpeed(Vector3 from, Vector3 to, float speed, bool unscaledTime) =>
        LerpBySpeed(from, to, speed, out _, unscaledTime);

    public static Vector3 LerpBySpeed(Vector3 from, Vector3 to, float speed, out float portion, bool unscaledTime)
    {
        portion = SpeedToPortion(speed, Vector3.Distance(from, to), unscaledTime);
        return Vector3.Lerp(from, to, portion);
    }

    public static Vector4 LerpBySpeed(Vector4 from, Vector4 to, float speed, bool unscaledTime) =>
        LerpBySpeed(from, to, speed, out _, unscaledTime);

    public static Vector4 LerpBySpeed(Vector4 from, Vector4 to, float speed, out float portion, bool unscaledTime)
    {
        portion = SpeedToPortion(speed, Vector4.Distance(from, to), unscaledTime);
        return Vector4.Lerp(from, to, portion);
    }

    public static Quaternion LerpBySpeed(Quaternion from, Quaternion to, float speedInDegrees, bool unscaledTime) =>
        LerpBySpeed(from, to, speedInDegrees, out _, unscaledTime);

    public static Quaternion LerpBySpeed(Quaternion from, Quaternion to, float speedInDegrees, out float portion, bool unscaledTime)
    {
        portion = SpeedToPortion(speedInDegrees, TwMath.AngleBetween(from, to), unscaledTime);
        return LerpRotation(from, to, portion);
    }

    /// <summary>Moves first to the point in the target's direction at the mean of both lengths, and from there to the target.</summary>
    public static Vector3 LerpBySpeed_DirectionFirst(Vector3 from, Vector3 to, float speed, bool unscaledTime)
    {
        var step = FrameTime(unscaledTime) * speed;
        if (Vector3.Distance(from, to) <= step) return to;
        // A vector of length zero has no direction, so the move is straight if either end is at
        // the origin.
        if (from.Length() * to.Length() < float.Epsilon * 10) return LerpBySpeed(from, to, speed, unscaledTime);

        // From length 2 to length 4, this point has length 3. It is found anew in each call from
        // the current length.
        var middle = to.Direction() * (from.Length() + to.Length()) / 2;
        var toMiddle = Vector3.Distance(from, middle);
        // What is left of the step after the middle goes into the second leg. It cannot pass the
        // target, because the step is shorter than the direct distance here, and both legs
        // together are at least that long.
        return step <= toMiddle ? from + (middle - from).Direction() * step : middle + (to - middle).Direction() * (step - toMiddle);
    }

    // Quaternion.Lerp takes the shorter arc, so at 1 it may return the negation of the target.
    internal static Quaternion LerpRotation(Quaternion from, Quaternion to, float portion) =>
        portion >= 1 ? to : Quaternion.Lerp(from, to, portion);
}
