namespace Game.Ui.Controls.Surfaces;

/// <summary>Pale discs behind something; the largest fills the shorter side of its place.</summary>
public sealed class Halo(int discs = 3, float opacity = 0.18f) : Graphic
{
    private const float Step = 0.73f;

    protected override void Build(Mesh mesh, Rect rect)
    {
        var radius = Math.Min(rect.Width, rect.Height) / 2;
        for (var i = 0; i < discs; i++, radius *= Step) mesh.AddDisc(rect.Centre, radius, Palette.Sunlight.WithAlpha(opacity));
    }
}

/// <summary>Beams from the middle of its place that fade out towards the ends of the longer side.</summary>
public sealed class Rays(int count = 14, float opacity = 0.3f, Color? color = null) : Graphic
{
    protected override void Build(Mesh mesh, Rect rect)
    {
        var (radius, fringe) = (Math.Max(rect.Width, rect.Height) / 2, 3 / Screen.PixelsPerUnit);
        for (var i = 0; i < count; i++)
        {
            var hub = mesh.AddVertex(new Vertex(rect.Centre, (color ?? Palette.Sunlight).WithAlpha(opacity)));
            var (left, right) = (mesh.AddVertex(Clear(i - 0.25f, radius)), mesh.AddVertex(Clear(i + 0.25f, radius)));
            mesh.AddTriangle(hub, left, right);

            // A sliver on either side smooths the edge.
            mesh.AddTriangle(hub, left, mesh.AddVertex(Clear(i - count / 4f, fringe)));
            mesh.AddTriangle(hub, right, mesh.AddVertex(Clear(i + count / 4f, fringe)));
        }

        Vertex Clear(float beam, float distance)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * beam / count);
            return new Vertex(rect.Centre + new Vector2(sin, cos) * distance, (color ?? Palette.Sunlight).WithAlpha(0));
        }
    }
}
