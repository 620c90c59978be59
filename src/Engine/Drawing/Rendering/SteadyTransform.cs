namespace Engine.Drawing.Rendering;

/// <summary>
/// Ignores movements of less than half a pixel, so that what moves very slowly, such as a breathing character, is not redrawn in each
/// frame. Once it rests, its position is exact. Graphics that always have the same transform can share one, and then move together.
/// </summary>
internal sealed class SteadyTransform
{
    private const float MaxDeviation = 0.5f;

    private Matrix3x2 _previous;
    private Matrix3x2 _shown;
    private Rect _visible;
    private int _frame = -1;

    /// <param name="current">The exact transform to pixels in this frame.</param>
    /// <param name="visible">The part of the graphic that has visible pixels.</param>
    public Matrix3x2 Update(in Matrix3x2 current, Rect visible)
    {
        if (_frame == Time.FrameCount && _previous == current)
        {
            _visible = _visible.Union(visible);
            return _shown;
        }

        var isNew = _frame < 0;
        _frame = Time.FrameCount;
        if (isNew || current == _previous || Deviation(current) > MaxDeviation) _shown = current;
        _previous = current;
        _visible = visible;
        return _shown;
    }

    /// <summary>The largest distance, on either axis, between a corner's exact and its shown position.</summary>
    private float Deviation(in Matrix3x2 current)
    {
        var distances = _visible.Transform(current - _shown);
        var largest = Vector2.Max(Vector2.Abs(distances.Min), Vector2.Abs(distances.Max));
        return MathF.Max(largest.X, largest.Y);
    }
}
