namespace Engine.Drawing;

/// <summary>A rectangle, pill or disc that is sharp at every size, with a gradient, a rim and a shadow.</summary>
public class Box : Graphic
{
    public Box() : this(Color.White) { }

    public Box(Gradient fill, Corners corners = default) => (Fill, Corners) = (fill, corners);

    public Gradient Fill { get; set => Change(ref field, value); }

    public Corners Corners { get; set => Change(ref field, value); }

    public Rim Rim { get; set => Change(ref field, value); }

    public Shadow Shadow { get; set => Change(ref field, value); }

    /// <summary>Above zero the box is hollow: only a line this wide, inside its edge, is filled. It then has no rim.</summary>
    public float Outline { get; set => Change(ref field, value); }

    /// <summary>Blurs the edge over this many units, half of them outside: for glows.</summary>
    public float Softness { get; set => Change(ref field, value); }

    protected override void Build(Mesh mesh, Rect rect) => mesh.AddBox(rect, Fill, Corners, Rim, Shadow, Outline, Softness);
}
