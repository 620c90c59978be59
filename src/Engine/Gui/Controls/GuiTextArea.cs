namespace Engine.Gui.Controls;

/// <summary>A field for text of any length. Its lines wrap, and it scrolls when it has more of them than it may show.</summary>
internal sealed class GuiTextArea : GuiTextField, IWheelHandler, IScrollable
{
    private const int MinLines = 3;
    private const int DefaultMaxLines = 12;
    private const int LinesPerNotch = 3;

    private readonly GuiScrollBar _scrollBar;

    public GuiTextArea() : base(new TextEditor(int.MaxValue, keepsLineEnds: true)) => _scrollBar = new GuiScrollBar(this);

    public override bool IsMultiline => true;

    public float ScrollOffset
    {
        get => Offset.Y;
        set => Offset = new Vector2(0, Math.Clamp(value, 0, MaxScrollOffset));
    }

    public float MaxScrollOffset => MathF.Max(0, Lines.LineCount * RowHeight - TextRect.Height);

    protected override Insets Padding
    {
        get
        {
            var padding = base.Padding;
            return padding with { Right = padding.Right + GuiScrollBar.Width * Scale };
        }
    }

    public override float MeasureHeight(float width)
    {
        WrapWidth = width - Padding.Horizontal;
        var maxLines = LayoutNode.Options.MaxHeight is null ? DefaultMaxLines : int.MaxValue;
        return Math.Clamp(Lines.LineCount, MinLines, maxLines) * RowHeight + Padding.Vertical;
    }

    public override void SetLayoutRect(float x, float y, float width, float height)
    {
        base.SetLayoutRect(x, y, width, height);

        // The text may have become shorter.
        ScrollOffset = Math.Min(ScrollOffset, MaxScrollOffset);
        _scrollBar.UpdateThumb(Scale);
    }

    /// <summary>At its end it leaves the wheel to the scroll view around it.</summary>
    public void OnWheel(float notches)
    {
        var before = ScrollOffset;
        ScrollOffset -= notches * LinesPerNotch * RowHeight;
        if (ScrollOffset == before) GameObject.Parent?.GetInParents<IWheelHandler>()?.OnWheel(notches);
    }

    protected override void OnAttached() => GameObject.AddChild(_scrollBar);
}
