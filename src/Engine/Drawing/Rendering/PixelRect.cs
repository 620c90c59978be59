/*
 * Converts transformed rectangles to whole pixels and combines the results. Around, Nearest and
 * Inside take their bounds from Extremes and differ in how they round them: outwards, by pixel
 * centres, or after pulling the edges in. A result can be inverted, for example when Intersect
 * gets separate rectangles, so check IsEmpty before relying on Width or Height.
 */
namespace Engine.Drawing.Rendering;

/// <summary>A rectangle of whole pixels. The y axis points up. Right and top are exclusive.</summary>
internal readonly record struct PixelRect(int Left, int Bottom, int Right, int Top)
{
    /// <summary>
    /// Bounds are clamped to ±16384, so a converted rectangle is at most 32768 pixels wide and
    /// high, and its Size, at most 2^30, fits an int.
    /// </summary>
    private const float Limit = 1 << 14;

    public int Width => Right - Left;

    public int Height => Top - Bottom;

    /// <summary>
    /// Without the check, an inverted rectangle of width -2 and height -3 would count as 6 pixels.
    /// </summary>
    public int Size => IsEmpty ? 0 : Width * Height;

    public bool IsEmpty => Right <= Left || Top <= Bottom;

    /// <summary>All pixels that a transformed rectangle touches.</summary>
    public static PixelRect Around(Rect rect, in Matrix3x2 transform)
    {
        var (min, max) = Extremes(rect, transform);
        return new((int)MathF.Floor(min.X), (int)MathF.Floor(min.Y), (int)MathF.Ceiling(max.X), (int)MathF.Ceiling(max.Y));
    }

    /// <summary>The pixels whose centres lie in a transformed, upright rectangle.</summary>
    public static PixelRect Nearest(Rect rect, in Matrix3x2 transform)
    {
        var (min, max) = Extremes(rect, transform);
        return new(Round(min.X), Round(min.Y), Round(max.X), Round(max.Y));
    }

    /// <summary>The pixels that a transformed, upright rectangle covers for certain.</summary>
    public static PixelRect Inside(Rect rect, in Matrix3x2 transform)
    {
        // Pulls each edge in by a quarter pixel before rounding: a left edge at 10.2 still
        // includes pixel 10, one at 10.3 starts at 11.
        const float Margin = 0.25f;
        var (min, max) = Extremes(rect, transform);
        return new(Round(min.X + Margin), Round(min.Y + Margin), Round(max.X - Margin), Round(max.Y - Margin));
    }

    public PixelRect Intersect(PixelRect other) =>
        new(Math.Max(Left, other.Left), Math.Max(Bottom, other.Bottom), Math.Min(Right, other.Right), Math.Min(Top, other.Top));

    /// <summary>
    /// The edges of an empty rectangle must not stretch the result, so the other one is returned as
    /// it is.
    /// </summary>
    public PixelRect Union(PixelRect other) =>
        IsEmpty ? other
        : other.IsEmpty ? this
        : new(Math.Min(Left, other.Left), Math.Min(Bottom, other.Bottom), Math.Max(Right, other.Right), Math.Max(Top, other.Top));

    public PixelRect Moved(int right, int up) => new(Left + right, Bottom + up, Right + right, Top + up);

    public PixelRect Grown(int pixels) => new(Left - pixels, Bottom - pixels, Right + pixels, Top + pixels);

    public bool Overlaps(PixelRect other) => Left < other.Right && other.Left < Right && Bottom < other.Top && other.Bottom < Top;

    public bool Contains(PixelRect other) => Left <= other.Left && Bottom <= other.Bottom && Right >= other.Right && Top >= other.Top;

    /// <summary>
    /// Halves go up, also below zero: 2.5 gives 3 and -2.5 gives -2. Rectangles that share an edge
    /// therefore meet without a gap or an overlap.
    /// </summary>
    private static int Round(float value) => (int)MathF.Floor(value + 0.5f);

    private static (Vector2 Min, Vector2 Max) Extremes(Rect rect, in Matrix3x2 transform)
    {
        var box = rect.Transform(transform);
        var limit = new Vector2(Limit);
        return (Vector2.Clamp(box.Min, -limit, limit), Vector2.Clamp(box.Max, -limit, limit));
    }
}
