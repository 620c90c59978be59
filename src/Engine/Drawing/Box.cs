namespace Engine.Drawing;

/// <summary>A rectangle with optional rounded corners, gradient, rim and shadow. It is sharp at every size.</summary>
public class Box : Graphic
{
    public Box() : this(Color.White) { }

    public Box(Gradient fill, Corners corners = default)
    {
        Fill = fill;
        Corners = corners;
    }

    public Gradient Fill { get; set => Change(ref field, value); }

    public Corners Corners { get; set => Change(ref field, value); }

    public Rim Rim { get; set => Change(ref field, value); }

    public Shadow Shadow { get; set => Change(ref field, value); }

    /// <summary>When above zero, only a line of this width along the inside of the edge is filled, and the rim is not drawn.</summary>
    public float Outline { get; set => Change(ref field, value); }

    /// <summary>The width over which the edge is blurred, half of it outside. For glows.</summary>
    public float Softness { get; set => Change(ref field, value); }

    protected override void Build(Mesh mesh, Rect rect) => mesh.AddBox(rect, Fill, Corners, Rim, Shadow, Outline, Softness);
}
