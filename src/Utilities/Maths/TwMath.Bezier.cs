/*
 * Measures cubic curves and spaces points along them. Even steps of t do not give even distances,
 * so Sample first turns the curve into straight chords, PathLength adds them up, and
 * BezierCurvePoints walks along them. The chords cut the bends, so a length comes out slightly
 * short, less so with a higher pointCount.
 */
namespace Tarnwick.Utils;

public static partial class TwMath
{
    /// <summary>A point of the cubic curve from p0 to p3 with the control points p1 and p2.</summary>
    public static Vector3 BezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3) =>
        Vector3.Lerp(BezierCurve(t, p0, p1, p2), BezierCurve(t, p1, p2, p3), t);

    /// <summary>A point of the quadratic curve.</summary>
    public static Vector3 BezierCurve(float portion, Vector3 from, Vector3 mid, Vector3 to) =>
        Vector3.Lerp(Vector3.Lerp(from, mid, portion), Vector3.Lerp(mid, to, portion), portion);

    public static float BezierCurveLength(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, int pointCount = 30) =>
        PathLength(Sample(p0, p1, p2, p3, pointCount));

    /// <summary>Points at even distances along the cubic curve, from p0 to p3.</summary>
    public static List<Vector3> BezierCurvePoints(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, out float length, int pointCount = 30)
    {
        var raw = Sample(p0, p1, p2, p3, pointCount);
        length = PathLength(raw);

        List<Vector3> points = [p0];
        var step = length / (pointCount - 1);
        // Distance from the start of the current chord to the next point. With a step of 10 and
        // chords of 7 and 8, the first chord leaves 3, so the point lies 3/8 along the second.
        var toGo = step;
        for (var segment = 1; segment < raw.Length; segment++)
        {
            var distance = Vector3.Distance(raw[segment - 1], raw[segment]);
            for (; toGo <= distance && points.Count < pointCount - 1; toGo += step)
                points.Add(Vector3.Lerp(raw[segment - 1], raw[segment], Mathf.Clamp01(toGo / distance)));
            toGo -= distance;
        }

        if (points.Count < pointCount - 1) Log.Error("Outside of Raw Indexes. Breaking");
        points.Add(p3);
        return points;
    }

    /// <summary>
    /// Gives segments + 1 points, or p0 alone for zero and below, as Range throws on a negative
    /// count.
    /// </summary>
    private static Vector3[] Sample(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, int segments) =>
        [p0, .. Enumerable.Range(1, Math.Max(segments, 0)).Select(i => BezierPoint((float)i / segments, p0, p1, p2, p3))];

    private static float PathLength(Vector3[] path) => path.Zip(path.Skip(1), Vector3.Distance).Sum();
}
