namespace Engine.Gui.Controls;

/// <summary>A container that scrolls when its content is higher than itself.</summary>
internal sealed class GuiScrollView : GuiContainer, IScrollable
{
    /// <summary>In canvas units: a view keeps this height when its column is too long.</summary>
    public const float MinHeight = 120;

    private const float MinWidth = 100;

    private readonly ScrollView _scrollView = new();
    private readonly GuiScrollBar _scrollBar;
    private float _contentHeight;
    private float _returnedOffset;
    private float? _requestedOffset;

    public GuiScrollView() => _scrollBar = new GuiScrollBar(this);

    public float ScrollOffset
    {
        get => _scrollView.Offset;
        set => _scrollView.JumpTo(value);
    }

    public float MaxScrollOffset => _scrollView.MaxOffset;

    protected override Insets Padding
    {
        get
        {
            var padding = base.Padding;
            return padding with { Right = padding.Right + GuiScrollBar.Width * Scale };
        }
    }

    /// <param name="offset">The offset that the caller holds. If it is not the one returned last, the view jumps to it.</param>
    /// <returns>The offset in GUI units.</returns>
    public float UpdateOffset(float offset)
    {
        if (offset != _returnedOffset && float.IsFinite(offset)) _requestedOffset = offset * Scale;
        _returnedOffset = (_requestedOffset ?? ScrollOffset) / Scale;
        return _returnedOffset;
    }

    public override (float Min, float Preferred, bool Expands) MeasureWidth() => (MinWidth, MinWidth, true);

    public override float MeasureHeight(float width)
    {
        _contentHeight = LayoutBuilder.Root.CalculateSizes(width - Padding.Horizontal, float.PositiveInfinity) + Padding.Vertical;
        return _contentHeight;
    }

    public override void LayOutContents()
    {
        // The view's own height is rounded to pixels, which alone must not make it scroll.
        var pixel = 1 / Screen.PixelsPerUnit;
        var size = GameObject.Size;
        var height = MathF.Max(_contentHeight - pixel, size.Y);
        var isShorter = height < Contents.Size.Y;
        Contents.Place = Contents.Place with { Size = new Vector2(size.X, height) };
        PositionContents(_contentHeight - Padding.Vertical);
        if (_requestedOffset is { } offset) ScrollOffset = offset;
        _requestedOffset = null;

        // Another page was opened. If it glided into its place, the next click could hit the wrong control.
        if (isShorter && !_scrollView.IsDragging && ScrollOffset > MaxScrollOffset) ScrollOffset = MaxScrollOffset;
        _scrollBar.UpdateThumb(Scale);
    }

    protected override void OnAttached()
    {
        base.OnAttached();
        Contents.Place = Place.TopLeft(0, 0);
        _scrollView.Content = Contents;
        GameObject.Add(_scrollView).AddChild(_scrollBar);
    }
}
