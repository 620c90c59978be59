namespace Game.Ui.Controls.Frames;

/// <summary>Draws a <see cref="PopupHost"/> along the upper edge of a box: the head behind the box, the hands in front of it.</summary>
internal sealed class PeekingHost
{
    private readonly Image _head = new();
    private readonly Image _overhang = new();
    private readonly Image _leftHand = new();
    private readonly Image _rightHand = new();

    public PeekingHost()
    {
        Behind = new GameObject("Host") { Children = [_head] };
        InFront = new GameObject("Hands") { Children = [_leftHand, _rightHand, _overhang] };
        Show(null, 0);
    }

    public GameObject Behind { get; }

    public GameObject InFront { get; }

    /// <param name="offset">The distance from the middle to the right.</param>
    public void Show(PopupHost? host, float offset)
    {
        var place = Place.TopCentre(0, 0, 0).Floating() with { Position = new Vector2(offset, 0) };
        Behind.Place = place;
        InFront.Place = place;
        Put(_head, host?.Picture, 0);
        Put(_overhang, host?.Overhang, 0);
        Put(_leftHand, host?.Hands, -host?.Spread ?? 0);
        Put(_rightHand, host?.Hands, host?.Spread ?? 0);
    }

    public void PopUp(float delay)
    {
        Tween.KillAll(Behind);
        Rise(0);
        Tween.Run(Behind, 0.2f, Rise).Eased(Ease.OutBack).Delayed(delay).Unscaled();
    }

    // The origin of each drawing lies on the edge of the box.
    private static void Put(Image image, string? key, float x)
    {
        image.Sprite = key is null ? null : Sprite.Get(key);
        if (image.Sprite?.ViewBox is { } box) image.Place = Place.Centre(box.Width, box.Height, x + box.Centre.X, -box.Centre.Y);
    }

    private void Rise(float share)
    {
        var scale = new Vector2(1, share);
        Behind.Scale = scale;
        InFront.Scale = scale;
    }
}
