namespace Engine.Gui;

/// <summary>A frame whose content is as high as it needs to be, and moves.</summary>
internal sealed class GuiScrollView : GuiFrame, IScrolled
{
    /// <summary>In canvas units: what a view keeps when its column is too long.</summary>
    public const float LeastHeight = 120;

    private const float LeastWidth = 100;

    private readonly ScrollView _view = new();
    private readonly GuiScrollBar _bar;
    private float _answered, _contentHeight;
    private float? _jump;

    public GuiScrollView() => _bar = new GuiScrollBar(this);

    public override bool CanScroll => true;

    public float ScrollOffset { get => _view.Offset; set => _view.JumpTo(value); }

    public float MostScrollOffset => _view.MaxOffset;

    private float BarWidth => GuiScrollBar.Width * Scale;

    /// <param name="wanted">What the caller holds: the last answer, or where it wants to be.</param>
    /// <returns>Where the content is, in GUI units.</returns>
    public float Answer(float wanted)
    {
        if (wanted != _answered && float.IsFinite(wanted)) _jump = wanted * Scale;
        return _answered = _jump is null ? ScrollOffset / Scale : wanted;
    }

    public override (float Least, float Natural, bool Grows) MeasureWidth() => (LeastWidth, LeastWidth, true);

    public override float HeightIn(float width) =>
        _contentHeight = Column.Fit(width - ScaledPadding.Horizontal - BarWidth, float.PositiveInfinity) + ScaledPadding.Vertical;

    public override void Arrange()
    {
        var (size, padding) = (GameObject.Size, ScaledPadding);
        var spare = 1 / Screen.PixelsPerUnit; // The view itself is rounded, and must not scroll for that.
        Inside.Place = Inside.Place with { Size = size with { Y = MathF.Max(_contentHeight - spare, size.Y) } };
        Column.Put(padding.Left + Column.Margin.Left, padding.Top + Column.Margin.Top, _contentHeight);
        ArrangeFrames();
        if (_jump is { } offset) ScrollOffset = offset;
        _jump = null;
        _bar.Follow(Scale);
    }

    protected override void OnAttached()
    {
        base.OnAttached();
        Inside.Place = Place.TopLeft(0, 0);
        _view.Content = Inside;
        GameObject.Add(_view).AddChild(_bar);
    }
}
