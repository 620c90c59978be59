namespace Game.Tutorial.Highlights;

/// <summary>The warm light under what is lit up; it fades out beyond its place.</summary>
internal sealed class Spotlight : Graphic
{
    private const float Reach = 75;

    protected override void Build(Mesh mesh, Rect rect) =>
        mesh.AddBox(rect, Palette.Spotlight.WithAlpha(0), Radius.Sheet, shadow: new Shadow(Palette.Spotlight.WithAlpha(0.6f), 0, Reach));
}
