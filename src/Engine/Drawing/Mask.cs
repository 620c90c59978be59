namespace Engine.Drawing;

/// <summary>Hides whatever its object's children draw outside the object's rectangle, and keeps the pointer from them there.</summary>
public sealed class Mask(Corners corners = default) : Component, IPointerFilter
{
    public Corners Corners { get; set; } = corners;

    /// <summary>Moves the edges inwards; below zero it leaves room for rims and shadows.</summary>
    public Insets Padding { get; set; }

    internal Rect Area => GameObject.Rect.Shrink(Padding);

    public bool Lets(Vector2 localPoint)
    {
        var area = Area;
        var (point, radii) = (localPoint - area.Centre, Corners.FittedTo(area.Size));
        var (upper, lower) = point.X < 0 ? (radii.X, radii.W) : (radii.Y, radii.Z);
        var radius = point.Y > 0 ? upper : lower;
        var beyond = Vector2.Abs(point) - area.Size / 2 + new Vector2(radius);
        return Vector2.Max(beyond, Vector2.Zero).Length() <= radius;
    }
}
