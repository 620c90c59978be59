namespace Engine.Drawing.Rendering;

/// <summary>
/// Ignores movements of less than a quarter of a pixel, so that a graphic that moves very slowly, such as a breathing character, is not
/// redrawn in each frame. Once it rests, its position is exact.
/// </summary>
internal struct SteadyTransform
{
    private const float MaxDeviation = 0.25f;

    private Matrix3x2 _previous;
    private Matrix3x2 _shown;

    /// <param name="current">The exact transform to pixels in this frame.</param>
    /// <param name="rect">The rectangle of the graphic.</param>
    public Matrix3x2 Update(in Matrix3x2 current, Rect rect)
    {
        var rests = current == _previous;
        _previous = current;
        if (rests || Deviation(current, rect) > MaxDeviation) _shown = current;
        return _shown;
    }

    /// <summary>The largest distance, on either axis, between a corner's exact and its shown position.</summary>
    private readonly float Deviation(in Matrix3x2 current, Rect rect)
    {
        var distances = rect.Transform(current - _shown);
        var largest = Vector2.Max(Vector2.Abs(distances.Min), Vector2.Abs(distances.Max));
        return MathF.Max(largest.X, largest.Y);
    }
}
