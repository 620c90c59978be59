namespace Engine.Gui;

/// <summary>Something with a scroll bar at its right edge.</summary>
internal interface IScrolled
{
    float ScrollOffset { get; set; }

    float MostScrollOffset { get; }
}

/// <summary>Shows how much of its parent's content lies where, and moves it by drag. It draws nothing while all of it shows.</summary>
internal sealed class GuiScrollBar(IScrolled scrolled) : Graphic, IPointerDownHandler, IDragHandler
{
    /// <summary>In GUI units.</summary>
    public const float Width = 10;

    private const float ThumbWidth = 5;
    private const float LeastThumb = 24;

    private static readonly Color ThumbColor = Color.Hex(0x9D6BBF);

    private float _scale, _thumbStart, _thumbLength, _grip;

    private float Length => GameObject.Height;

    public override bool Catches(Vector2 localPoint) => _thumbLength > 0 && GameObject.Rect.Contains(localPoint);

    /// <summary>Once a frame.</summary>
    public void Follow(float scale)
    {
        if (_scale != scale)
        {
            _scale = scale;
            Place = Place.Fill with { AnchorMin = Vector2.UnitX, Pivot = new Vector2(1, 0.5f), Size = new Vector2(Width * scale, 0) };
        }

        var most = scrolled.MostScrollOffset;
        var length = most < 1 ? 0 : MathF.Max(LeastThumb * scale, Length * Length / (Length + most));
        Change(ref _thumbLength, MathF.Min(length, Length));
        Change(ref _thumbStart, most < 1 ? 0 : Mathf.Clamp01(scrolled.ScrollOffset / most) * (Length - _thumbLength));
    }

    // A press beside the thumb brings its middle there.
    public void OnPointerDown(PointerEvent pointer)
    {
        var at = DistanceFromTop(pointer);
        _grip = at >= _thumbStart && at <= _thumbStart + _thumbLength ? at - _thumbStart : _thumbLength / 2;
        OnDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer) =>
        scrolled.ScrollOffset = (DistanceFromTop(pointer) - _grip) / MathF.Max(1, Length - _thumbLength) * scrolled.MostScrollOffset;

    protected override void Build(Mesh mesh, Rect rect)
    {
        var width = ThumbWidth * _scale;
        var thumb = new Rect(rect.Centre.X - width / 2, rect.Top - _thumbStart - _thumbLength, width, _thumbLength);
        if (_thumbLength > 0) mesh.AddBox(thumb, ThumbColor, Corners.Round);
    }

    private float DistanceFromTop(PointerEvent pointer) => GameObject.Rect.Top - GameObject.ToLocal(pointer.Position).Y;
}
