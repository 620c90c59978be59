namespace Engine.Drawing;

/// <summary>The radii of a box's corners. One number converts to four equal ones. Each is limited to half the shorter side.</summary>
public readonly record struct Corners(float TopLeft, float TopRight, float BottomRight, float BottomLeft)
{
    /// <summary>The largest possible radius, for pills and discs.</summary>
    public static Corners Round { get; } = float.MaxValue;

    public float Largest => MathF.Max(MathF.Max(TopLeft, TopRight), MathF.Max(BottomRight, BottomLeft));

    public static Corners Top(float radius) => new(radius, radius, 0, 0);

    public static Corners Bottom(float radius) => new(0, 0, radius, radius);

    public static implicit operator Corners(float radius) => new(radius, radius, radius, radius);

    internal Vector4 FittedTo(Vector2 size) =>
        Vector4.Max(Vector4.Min(new(TopLeft, TopRight, BottomRight, BottomLeft), new Vector4(MathF.Min(size.X, size.Y) / 2)), Vector4.Zero);
}

/// <summary>Colours from top to bottom, or from left to right. A single colour converts to it.</summary>
/// <param name="MiddleAt">The position of the middle colour, from 0 to 1.</param>
public readonly record struct Gradient(Color Start, Color Middle, Color End, float MiddleAt = 0.5f)
{
    public Gradient(Color start, Color end) : this(start, end, end, 1) { }

    public bool IsHorizontal { get; init; }

    /// <summary>The length of the gradient; the end colour fills the rest of the box. With zero, it is as long as the box.</summary>
    public float Length { get; init; }

    internal bool IsOpaque => Start.A >= 1 && Middle.A >= 1 && End.A >= 1;

    public static implicit operator Gradient(Color color) => new(color, color);

    public Color At(float share) =>
        share <= 0 ? Start
        : share >= 1 ? End
        : share < MiddleAt ? Color.Lerp(Start, Middle, share / MiddleAt)
        : Color.Lerp(Middle, End, (share - MiddleAt) / (1 - MiddleAt));
}

/// <summary>A band around a box, outside its rectangle.</summary>
public readonly record struct Rim(float Width, Color Color);

/// <summary>A soft shadow that is <paramref name="Drop"/> units below its box and fades out over <paramref name="Blur"/> units.</summary>
public readonly record struct Shadow(Color Color, float Drop, float Blur);
