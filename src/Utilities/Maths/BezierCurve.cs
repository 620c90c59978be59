/*
 * Samples the curve into a list of points and answers position and length queries from it. Both
 * queries go through Refresh first, which recomputes the points only when an end or an offset has
 * changed.
 */
namespace Tarnwick.Utils;

/// <summary>A cubic curve between two points, with control points at fixed offsets from them. Equal portions are equal distances.</summary>
public sealed class BezierCurve
{
    public Vector3 StartVector;
    public Vector3 EndVector;

    private readonly Gate.GateGenericValue<(Vector3, Vector3, Vector3, Vector3)> _vectorsCheck = new();
    private List<Vector3> _points = [];
    private float _length;

    public Vector3 GetPoint(float portion, Vector3 start, Vector3 end)
    {
        Refresh(start, end);
        // With 11 points, portion 0.25 gives position 2.5, halfway between points 2 and 3; portion
        // 1 gives 10, where both indexes are the last one.
        var position = Mathf.Clamp01(portion) * (_points.Count - 1);
        return Vector3.Lerp(_points[(int)position], _points[(int)MathF.Ceiling(position)], position % 1);
    }

    public float CalculateLength(Vector3 start, Vector3 end)
    {
        Refresh(start, end);
        return _length;
    }

    public void SwapVectors() => (StartVector, EndVector) = (EndVector, StartVector);

    private void Refresh(Vector3 start, Vector3 end)
    {
        if (_vectorsCheck.TryChange((start, StartVector, end, EndVector)))
            _points = TwMath.BezierCurvePoints(start, start + StartVector, end + EndVector, end, out _length);
    }
}
