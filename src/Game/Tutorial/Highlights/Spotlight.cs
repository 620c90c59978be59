namespace Game.Tutorial.Highlights;

/// <summary>The warm light behind the highlighted controls. It fades out beyond its own area.</summary>
internal sealed class Spotlight : Graphic
{
    private const float Reach = 150;

    protected override void Build(Mesh mesh, Rect rect) =>
        mesh.AddBox(rect.Grow(Reach / 3), Palette.Spotlight.WithAlpha(0.45f), Reach, softness: Reach);
}
