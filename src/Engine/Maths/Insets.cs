/*
 * Carries four side widths as a value, which Rect.Shrink subtracts from a rectangle. The
 * conversions let a caller pass a number or a tuple instead. Sides may be negative, and Rect.Grow
 * relies on that to enlarge.
 */
namespace Engine.Maths;

/// <summary>Margins at the four sides of a rectangle. One number, <c>(sides, topAndBottom)</c> or all four convert to it.</summary>
public readonly record struct Insets(float Left = 0, float Top = 0, float Right = 0, float Bottom = 0)
{
    public float Horizontal => Left + Right;
    public float Vertical => Top + Bottom;

    /// <summary>
    /// Compares side by side, so the result can mix both: (1, 8, 1, 8) and (4, 2, 4, 2) give (1, 2,
    /// 1, 2).
    /// </summary>
    public static Insets Min(Insets one, Insets other) => new(
        MathF.Min(one.Left, other.Left), MathF.Min(one.Top, other.Top),
        MathF.Min(one.Right, other.Right), MathF.Min(one.Bottom, other.Bottom));

    public static Insets Max(Insets one, Insets other) => new(
        MathF.Max(one.Left, other.Left), MathF.Max(one.Top, other.Top),
        MathF.Max(one.Right, other.Right), MathF.Max(one.Bottom, other.Bottom));

    public static Insets operator *(Insets insets, float factor) =>
        new(insets.Left * factor, insets.Top * factor, insets.Right * factor, insets.Bottom * factor);

    public static implicit operator Insets(float all) => new(all, all, all, all);

    /// <summary>
    /// X goes to left and right, Y to top and bottom: (8, 2) takes 16 off a width and 4 off a
    /// height.
    /// </summary>
    public static implicit operator Insets((float X, float Y) room) => new(room.X, room.Y, room.X, room.Y);

    public static implicit operator Insets((float Left, float Top, float Right, float Bottom) room) =>
        new(room.Left, room.Top, room.Right, room.Bottom);
}
