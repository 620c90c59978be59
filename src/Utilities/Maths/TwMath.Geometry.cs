namespace Tarnwick.Utils;

public static partial class TwMath
{
    /// <summary>The normalised vector; zero when it is too short to have a direction.</summary>
    public static Vector3 Direction(this Vector3 vec) => vec.LengthSquared() > EqualDistanceSquared ? Vector3.Normalize(vec) : Vector3.Zero;

    /// <summary>For a point at distances a and b from the ends of a segment of length c: whether it lies beyond an end.</summary>
    public static bool IsAcute(float a, float b, float c) => c == 0 || MathF.Abs(a * a - b * b) > c * c;

    public static float DistanceFromPointToALine(Vector3 point, Vector3 startp, Vector3 endp) =>
        TriangleHeight(Vector3.Distance(startp, endp), Vector3.Distance(startp, point), Vector3.Distance(endp, point));

    public static Vector3 GetClosestPointOnALine(Vector3 lineA, Vector3 lineB, Vector3 point) =>
        Vector3.Lerp(lineA, lineB, Mathf.Clamp01(Vector3.Dot(lineB - lineA, point - lineA) / Vector3.DistanceSquared(lineA, lineB)));

    /// <summary>For a point at distances a and b from the ends of a segment; the precision is a share of its length.</summary>
    public static bool IsPointOnLine(float a, float b, float line, float percision) =>
        (IsAcute(a, b, line) ? MathF.Min(a, b) : TriangleHeight(line, a, b)) < line * percision;

    public static bool IsPointOnLine(Vector3 a, Vector3 b, Vector3 point, float percision)
    {
        var line = Vector3.Distance(a, b);
        var toA = Vector3.Distance(point, a);
        var toB = Vector3.Distance(point, b);
        return line > toA && line > toB && toA + toB < line + percision;
    }

    /// <summary>A triangle's height over its base; a base that the sides cannot span is shortened.</summary>
    public static float HeronHforBase(float baseLength, float a, float b) =>
        TriangleHeight(a + b < baseLength ? (a + b) * 0.98f : baseLength, a, b);

    public static bool LinePlaneIntersection(
        out Vector3 intersection, Vector3 linePoint, Vector3 lineVec, Vector3 planeNormal, Vector3 planePoint)
    {
        var slope = Vector3.Dot(lineVec, planeNormal);
        var meets = MathF.Abs(slope) > float.Epsilon;
        intersection = meets ? linePoint + lineVec.Direction() * (Vector3.Dot(planePoint - linePoint, planeNormal) / slope) : Vector3.Zero;
        return meets;
    }

    public static Vector3 GetNormalOfTheTriangle(Vector3 a, Vector3 b, Vector3 c) => Vector3.Cross(b - a, c - a).Direction();

    public static Quaternion Avarage(this IEnumerable<Quaternion> quaternions) =>
        quaternions.Index().Aggregate(Quaternion.Zero, (mean, next) => Quaternion.Slerp(mean, next.Item, 1f / (next.Index + 1)));

    // Heron's formula. For a point on the line, rounding can make the product slightly negative.
    private static float TriangleHeight(float baseLength, float a, float b)
    {
        if (baseLength == 0) return MathF.Min(a, b);

        var half = (a + b + baseLength) / 2;
        return 2 * MathF.Sqrt(MathF.Max(half * (half - baseLength) * (half - a) * (half - b), 0)) / baseLength;
    }
}
