namespace Engine.Gui.Controls;

/// <summary>Something that can be scrolled vertically. Offsets are canvas units.</summary>
internal interface IScrollable
{
    float ScrollOffset { get; set; }

    float MaxScrollOffset { get; }
}

/// <summary>A bar at the right edge of its parent, with a thumb to drag. It is invisible while everything fits.</summary>
internal sealed class GuiScrollBar(IScrollable content) : Graphic, IPointerDownHandler, IDragHandler
{
    /// <summary>In GUI units.</summary>
    public const float Width = 10;

    private const float ThumbWidth = 5;
    private const float MinThumbLength = 24;

    private static readonly Color ThumbColor = Color.Hex(0x9D6BBF);

    private float _scale;
    private float _thumbStart;
    private float _thumbLength;
    private float _dragOffset;

    private float Length => GameObject.Height;

    /// <summary>Called once a frame, after the layout.</summary>
    public void UpdateThumb(float scale)
    {
        if (_scale != scale)
        {
            _scale = scale;
            Place = Place.Fill with { AnchorMin = Vector2.UnitX, Pivot = new Vector2(1, 0.5f), Size = new Vector2(Width * scale, 0) };
        }

        var maxOffset = content.MaxScrollOffset;
        CatchesPointer = maxOffset >= 1;
        if (!CatchesPointer)
        {
            Change(ref _thumbLength, 0);
            return;
        }

        var length = MathF.Max(MinThumbLength * scale, Length * Length / (Length + maxOffset));
        Change(ref _thumbLength, MathF.Min(length, Length));
        Change(ref _thumbStart, Mathf.Clamp01(content.ScrollOffset / maxOffset) * (Length - _thumbLength));
    }

    // A press outside the thumb moves its middle to the pointer.
    public void OnPointerDown(PointerEvent pointer)
    {
        var distance = DistanceFromTop(pointer) - _thumbStart;
        _dragOffset = distance >= 0 && distance <= _thumbLength ? distance : _thumbLength / 2;
        OnDrag(pointer);
    }

    public void OnDrag(PointerEvent pointer)
    {
        var start = DistanceFromTop(pointer) - _dragOffset;
        content.ScrollOffset = start / MathF.Max(1, Length - _thumbLength) * content.MaxScrollOffset;
    }

    protected override void Build(Mesh mesh, Rect rect)
    {
        if (_thumbLength <= 0) return;
        var width = ThumbWidth * _scale;
        var thumb = new Rect(rect.Centre.X - width / 2, rect.Top - _thumbStart - _thumbLength, width, _thumbLength);
        mesh.AddBox(thumb, ThumbColor, Corners.Round);
    }

    private float DistanceFromTop(PointerEvent pointer) => GameObject.Rect.Top - GameObject.ToLocal(pointer.Position).Y;
}
