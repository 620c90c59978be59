namespace Engine.Layouts;

/// <summary>
/// The position and size of an object in its parent. The factory methods measure inwards from the edges that they name.
/// A size that is left out is <see cref="Auto"/>: the preferred size of the content (text, picture, row, column).
/// </summary>
public readonly record struct Place
{
    public const float Auto = float.NaN;

    /// <summary>Fills the parent. In a row or column, it has its preferred length and fills the cross axis.</summary>
    public static readonly Place Fill = Inset(0);

    /// <summary>The preferred size of its content on both axes, centred.</summary>
    public static readonly Place Fit = Centre();

    private Place(Axis x, Axis y)
    {
        AnchorMin = new Vector2(x.AnchorMin, y.AnchorMin);
        AnchorMax = new Vector2(x.AnchorMax, y.AnchorMax);
        Pivot = new Vector2(x.Pivot, y.Pivot);
        Position = new Vector2(x.Position, y.Position);
        Size = new Vector2(x.Size, y.Size);
    }

    /// <summary>As a share of the parent's size, from its bottom left corner.</summary>
    public Vector2 AnchorMin { get; init; }

    public Vector2 AnchorMax { get; init; }

    /// <summary>The point that <see cref="Position"/> places and the centre of scale and rotation, as a share of the own size.</summary>
    public Vector2 Pivot { get; init; }

    public Vector2 Position { get; init; }

    /// <summary>Added to the distance between the anchors.</summary>
    public Vector2 Size { get; init; }

    /// <summary>The minimum of the preferred size, and of the size to which a row shrinks the object.</summary>
    public Vector2 MinSize { get; init; }

    /// <summary>The object's weight when a row or column distributes its free length.</summary>
    public float Growth { get; init; }

    /// <summary>When true, the parent's row, column or grid ignores this object.</summary>
    public bool IsFloating { get; init; }

    public Vector2 AnchorSpan => AnchorMax - AnchorMin;

    /// <summary>The bottom left corner's distance from <see cref="AnchorMin"/>.</summary>
    public Vector2 OffsetMin => Position - Size * Pivot;

    /// <summary>The top right corner's distance from <see cref="AnchorMax"/>.</summary>
    public Vector2 OffsetMax => OffsetMin + Size;

    internal bool FitsContent => float.IsNaN(Size.X) || float.IsNaN(Size.Y);
    internal float? FixedWidth => AnchorSpan.X == 0 && !float.IsNaN(Size.X) ? Size.X : null;
    internal float? FixedHeight => AnchorSpan.Y == 0 && !float.IsNaN(Size.Y) ? Size.Y : null;

    public static Place Inset(Insets by) => new(Axis.Stretch(by.Left, by.Right), Axis.Stretch(by.Bottom, by.Top));

    public static Place Inset(float allSides) => Inset(new Insets(allSides, allSides, allSides, allSides));

    public static Place Inset(float left = 0, float top = 0, float right = 0, float bottom = 0) =>
        Inset(new Insets(left, top, right, bottom));

    /// <summary>In the middle, moved right by <paramref name="x"/> and up by <paramref name="y"/>.</summary>
    public static Place Centre(float width = Auto, float height = Auto, float x = 0, float y = 0) =>
        new(Axis.Point(0.5f, x, width), Axis.Point(0.5f, y, height));

    /// <summary>Its centre lies <paramref name="x"/> from the left and <paramref name="y"/> from the top.</summary>
    public static Place At(float x, float y, float width = Auto, float height = Auto) =>
        new(Axis.Point(0, x, width), Axis.Point(1, -y, height));

    public static Place TopLeft(float x, float y, float width = Auto, float height = Auto) => new(Axis.Low(x, width), Axis.High(y, height));

    public static Place TopRight(float x, float y, float width = Auto, float height = Auto) =>
        new(Axis.High(x, width), Axis.High(y, height));

    public static Place BottomLeft(float x, float y, float width = Auto, float height = Auto) =>
        new(Axis.Low(x, width), Axis.Low(y, height));

    public static Place BottomRight(float x, float y, float width = Auto, float height = Auto) =>
        new(Axis.High(x, width), Axis.Low(y, height));

    public static Place TopCentre(float y, float width = Auto, float height = Auto) =>
        new(Axis.Point(0.5f, 0, width), Axis.High(y, height));

    public static Place BottomCentre(float y, float width = Auto, float height = Auto) =>
        new(Axis.Point(0.5f, 0, width), Axis.Low(y, height));

    /// <summary>At the left edge, half way up.</summary>
    public static Place Left(float x, float width = Auto, float height = Auto) => new(Axis.Low(x, width), Axis.Point(0.5f, 0, height));

    /// <summary>At the right edge, half way up.</summary>
    public static Place Right(float x, float width = Auto, float height = Auto) => new(Axis.High(x, width), Axis.Point(0.5f, 0, height));

    /// <summary>As wide as the parent, <paramref name="y"/> below its top.</summary>
    public static Place Top(float y = 0, float height = Auto, float sides = 0) => new(Axis.Stretch(sides, sides), Axis.High(y, height));

    /// <summary>As wide as the parent, <paramref name="y"/> above its bottom.</summary>
    public static Place Bottom(float y = 0, float height = Auto, float sides = 0) => new(Axis.Stretch(sides, sides), Axis.Low(y, height));

    /// <summary>For rows and columns: fixes the given sizes; an axis without one behaves as in <see cref="Fill"/>.</summary>
    public static Place Sized(float? width = null, float? height = null) => new(Axis.FixedOrStretch(width), Axis.FixedOrStretch(height));

    public static Place Square(float size) => Centre(size, size);

    /// <summary>For rows and columns: takes a share of the free length.</summary>
    public static Place Grow(float weight = 1) => Fill with { Growth = weight };

    public Place Floating() => this with { IsFloating = true };

    public Place AtLeast(float width = 0, float height = 0) => this with { MinSize = new Vector2(width, height) };

    /// <summary>Moves the pivot, and leaves the rectangle (of a known size) where it is.</summary>
    public Place PivotedAt(float x, float y)
    {
        var shift = (new Vector2(x, y) - Pivot) * Size;
        return this with
        {
            Pivot = new Vector2(x, y),
            Position = Position + Vector2.ConditionalSelect(Vector2.IsNaN(shift), default, shift),
        };
    }

    public Place WithOffsets(Vector2 min, Vector2 max) => this with { Size = max - min, Position = min + (max - min) * Pivot };

    // With a known size, the pivot is in the middle, as animations need it. With an automatic size, it has to be at the edge.
    private readonly record struct Axis(float AnchorMin, float AnchorMax, float Pivot, float Position, float Size)
    {
        public static Axis Stretch(float low, float high) => new(0, 1, 0.5f, (low - high) / 2, -(low + high));

        public static Axis Point(float anchor, float position, float size) => new(anchor, anchor, 0.5f, position, size);

        public static Axis Low(float margin, float size) =>
            float.IsNaN(size) ? new(0, 0, 0, margin, size) : Point(0, margin + size / 2, size);

        public static Axis High(float margin, float size) =>
            float.IsNaN(size) ? new(1, 1, 1, -margin, size) : Point(1, -margin - size / 2, size);

        public static Axis FixedOrStretch(float? size) => size is { } known ? Point(0.5f, 0, known) : Stretch(0, 0);
    }
}
