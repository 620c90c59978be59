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
public sealed class Rays(int count = 14, float opacity = 0.3f) : Graphic
{
    protected override void Build(Mesh mesh, Rect rect)
    {
        var radius = Math.Max(rect.Width, rect.Height) / 2;
        for (var i = 0; i < count; i++)
        {
            var hub = mesh.AddVertex(new Vertex(rect.Centre, Palette.Sunlight.WithAlpha(opacity)));
            mesh.AddTriangle(hub, mesh.AddVertex(End(i - 0.25f)), mesh.AddVertex(End(i + 0.25f)));
        }

        Vertex End(float beam)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * beam / count);
            return new Vertex(rect.Centre + new Vector2(sin, cos) * radius, Palette.Sunlight.WithAlpha(0));
        }
    }
}
