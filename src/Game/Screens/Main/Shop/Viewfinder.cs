namespace Game.Screens.Main.Shop;

/// <summary>Animates taking a photo: a flash that fades, and four corners of a frame that move inwards.</summary>
public sealed class Viewfinder : Graphic
{
    private const float Seconds = 1.4f;
    private const float CornerLength = 44;
    private const float CornerWidth = 8;

    private float _share;

    public void Play()
    {
        Active = true;
        Tween.Run(this, Seconds, share => Change(ref _share, share)).Eased(Ease.Linear).OnComplete(() => Active = false);
    }

    protected override GameObject Layout() => new("Viewfinder") { Active = false };

    protected override void Build(Mesh mesh, Rect rect)
    {
        var closing = Ease.OutCubic.At(Mathf.Clamp01(_share * 3));
        mesh.AddBox(rect, Palette.White.WithAlpha(1 - closing), Radius.Picture);

        var frame = rect.Grow(float.Lerp(Space.XL, -Space.M, closing));
        var white = Palette.White.WithAlpha(Mathf.Clamp01(5 * (1 - _share)));
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(-1, -1), new(-1, 1), new(1, 1), new(1, -1)])
        {
            var tip = frame.Centre + corner * frame.Size / 2;
            var reach = corner * (CornerLength - CornerWidth) / 2;
            mesh.AddBox(Rect.Around(tip - reach with { Y = 0 }, new(CornerLength, CornerWidth)), white, Corners.Round);
            mesh.AddBox(Rect.Around(tip - reach with { X = 0 }, new(CornerWidth, CornerLength)), white, Corners.Round);
        }
    }
}
