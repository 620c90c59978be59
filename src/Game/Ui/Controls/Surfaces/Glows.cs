namespace Game.Ui.Controls.Surfaces;

/// <summary>Pale concentric discs as a background; the largest fills the shorter side of its place.</summary>
public sealed class Halo(int discs = 3, float opacity = 0.18f) : Graphic
{
    private const float Step = 0.73f;

    protected override void Build(Mesh mesh, Rect rect)
    {
        var radius = Math.Min(rect.Width, rect.Height) / 2;
        for (var i = 0; i < discs; i++)
        {
            mesh.AddDisc(rect.Centre, radius, Palette.Sunlight.WithAlpha(opacity));
            radius *= Step;
        }
    }
}

/// <summary>Beams of light from the middle of its place. They are as long as half of its longer side, and fade out.</summary>
public sealed class Rays(int count = 14, float opacity = 0.3f, Color? color = null) : Graphic
{
    protected override void Build(Mesh mesh, Rect rect)
    {
        var radius = Math.Max(rect.Width, rect.Height) / 2;
        var smoothing = 3 / Screen.PixelsPerUnit;
        for (var i = 0; i < count; i++)
        {
            var hub = mesh.AddVertex(new Vertex(rect.Centre, (color ?? Palette.Sunlight).WithAlpha(opacity)));
            var left = mesh.AddVertex(Clear(i - 0.25f, radius));
            var right = mesh.AddVertex(Clear(i + 0.25f, radius));
            mesh.AddTriangle(hub, left, right);

            // A narrow transparent triangle on either side smooths the edge.
            mesh.AddTriangle(hub, left, mesh.AddVertex(Clear(i - count / 4f, smoothing)));
            mesh.AddTriangle(hub, right, mesh.AddVertex(Clear(i + count / 4f, smoothing)));
        }

        Vertex Clear(float beam, float distance)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * beam / count);
            return new Vertex(rect.Centre + new Vector2(sin, cos) * distance, (color ?? Palette.Sunlight).WithAlpha(0));
        }
    }
}
