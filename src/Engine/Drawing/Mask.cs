namespace Engine.Drawing;

/// <summary>Clips its object's children to the object's rectangle, for drawing and for the pointer.</summary>
public sealed class Mask(Corners corners = default) : Component, IPointerFilter
{
    public Corners Corners { get; set; } = corners;

    /// <summary>Moves the edges inwards. Negative values leave space for rims and shadows.</summary>
    public Insets Padding { get; set; }

    internal Rect Area => GameObject.Rect.Shrink(Padding);

    public bool Allows(Vector2 localPoint)
    {
        var area = Area;
        var radii = Corners.FittedTo(area.Size);
        var point = localPoint - area.Centre;
        var upperRadius = point.X < 0 ? radii.X : radii.Y;
        var lowerRadius = point.X < 0 ? radii.W : radii.Z;
        var radius = point.Y > 0 ? upperRadius : lowerRadius;
        var beyond = Vector2.Abs(point) - area.Size / 2 + new Vector2(radius);
        return Vector2.Max(beyond, Vector2.Zero).Length() <= radius;
    }
}
