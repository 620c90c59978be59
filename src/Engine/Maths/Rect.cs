/*
 * Stores a corner and a size, and derives the edges, centre and combinations from them. Between
 * and Around build the results of the other operations from corners or a centre. Sizes are not
 * normalised, so a negative one survives until the caller tests IsEmpty.
 */
namespace Engine.Maths;

/// <summary>An axis-aligned rectangle, given by its bottom left corner and its size. The y axis points up.</summary>
public record struct Rect(float X, float Y, float Width, float Height)
{
    public Rect(Vector2 min, Vector2 size) : this(min.X, min.Y, size.X, size.Y) { }

    public readonly float Left => X;
    public readonly float Right => X + Width;
    public readonly float Bottom => Y;
    public readonly float Top => Y + Height;
    public readonly Vector2 Min => new(X, Y);
    public readonly Vector2 Max => new(Right, Top);
    public readonly Vector2 Size => new(Width, Height);
    public readonly Vector2 Centre => Min + Size / 2;
    public readonly bool IsEmpty => Width <= 0 || Height <= 0;

    public static Rect Between(Vector2 min, Vector2 max) => new(min, max - min);

    public static Rect Around(Vector2 centre, Vector2 size) => new(centre - size / 2, size);

    /// <summary>
    /// All four edges count as inside, whereas Overlaps ignores mere touching. Neighbours that meet
    /// at x = 10 both contain a point there, yet do not overlap.
    /// </summary>
    public readonly bool Contains(Vector2 point) => point.X >= X && point.X <= Right && point.Y >= Y && point.Y <= Top;

    public readonly bool Overlaps(Rect other) => X < other.Right && other.X < Right && Y < other.Top && other.Y < Top;

    /// <summary>
    /// An empty rectangle still counts: a default one pulls the origin into the result.
    /// </summary>
    public readonly Rect Union(Rect other) => Between(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>Has a negative size when the two do not overlap.</summary>
    public readonly Rect Intersect(Rect other) => Between(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));

    /// <summary>
    /// The y axis points up, so the bottom inset moves Y and the top one only reduces the height.
    /// </summary>
    public readonly Rect Shrink(Insets by) => new(X + by.Left, Y + by.Bottom, Width - by.Horizontal, Height - by.Vertical);

    /// <summary>
    /// The negated number converts to Insets on all sides, so Grow(2) adds 4 to the width and the
    /// height.
    /// </summary>
    public readonly Rect Grow(float by) => Shrink(-by);

    /// <summary>The axis-aligned bounding box of the transformed rectangle.</summary>
    public readonly Rect Transform(in Matrix3x2 matrix)
    {
        // The matrix rows are the images of the x and y axes, and their absolute values add up to
        // the box's extent. Turned by 90 degrees, 10 x 4 becomes (0, 1) * 10 + (1, 0) * 4 = 4 x
        // 10.
        var size = Vector2.Abs(new Vector2(matrix.M11, matrix.M12)) * Width + Vector2.Abs(new Vector2(matrix.M21, matrix.M22)) * Height;
        return Around(Vector2.Transform(Centre, matrix), size);
    }

    public readonly override string ToString() => $"({X}, {Y}, {Width} x {Height})";
}
