namespace Engine.Gui.Controls;

/// <summary>The tints that were set when a control was called.</summary>
internal readonly record struct GuiTints(Color All, Color Background, Color Content);

/// <summary>A label, box or picture, and the base class of all other controls. It draws its content on a background.</summary>
internal class GuiControl : Graphic, IHoverHandler
{
    private const float MaxPicturePadding = 3;

    private GuiTints _tints;

    public GuiControl() => LayoutNode = new GuiLayoutNode { Control = this };

    public GuiLayoutNode LayoutNode { get; }

    /// <summary>The page to which it reports clicks and drags.</summary>
    public GuiPage Page { get; set; } = null!;

    /// <summary>The calls of its kind in its container.</summary>
    public GuiCalls Calls { get; set; } = null!;

    /// <summary>The name for <see cref="Gui.FocusControl"/>.</summary>
    public string FocusName { get; set; } = "";

    /// <summary>A ticked toggle, the selected tab, or a text field with the focus.</summary>
    public bool IsOn { get; set => Change(ref field, value); }

    public bool IsHovered { get; private set; }

    public string? Tooltip => View.Content.Tooltip;

    /// <summary>The text that a user sees on it.</summary>
    public virtual string Text => View.VisibleText;

    public string? PictureName => View.Content.Picture?.Name;

    /// <summary>How <see cref="Automation.GuiAutomation"/> writes it in a line of the page; empty for containers.</summary>
    public virtual string Description =>
        View.HasText || View.Content.Picture is not { } picture ? Text : $"<{Tooltip ?? picture.Name}>";

    /// <summary>Whether it reacts to clicks or keys.</summary>
    public virtual bool IsInteractive => false;

    /// <summary>Whether the user still holds it, after it was pressed or got the keyboard.</summary>
    public virtual bool IsHeld => Pointer.IsDown;

    protected internal override bool SnapsToPixels => true;

    protected GuiContentView View { get; } = new();

    protected GuiStyle Style => View.Style;

    protected float Scale => View.Scale;

    protected virtual PressState State => IsHovered ? PressState.Hovered : PressState.Normal;

    /// <summary>The room between the edges and the content, in canvas units.</summary>
    protected virtual Insets Padding
    {
        get
        {
            var padding = Style.Padding;
            if (!View.HasText && !View.IsEmpty) padding = Insets.Min(padding, MaxPicturePadding);
            return padding * Scale;
        }
    }

    protected GuiColors Colors
    {
        get
        {
            var colors = IsOn ? Style.On : ColorsOf(State);
            return new GuiColors(colors.Text * _tints.Content * _tints.All, colors.Background * _tints.Background * _tints.All);
        }
    }

    /// <summary>Called in each pass that is shown. Only what differs from the last pass costs anything.</summary>
    public void Update(in GuiContent content, GuiStyle style, float scale, in GuiTints tints, in GuiSizeOptions options)
    {
        if (View.Update(content, style, scale) || _tints != tints) MarkDirty();
        _tints = tints;
        CatchesPointer = !string.IsNullOrEmpty(content.Tooltip) || Colors.Background.A > 0;
        LayoutNode.Reset(GuiNodeKind.Control, options);
        LayoutNode.Margin = style.Margin * scale;
        var maxWidth = options.Width ?? options.MaxWidth ?? float.PositiveInfinity;
        var maxHeight = options.Height ?? options.MaxHeight ?? float.PositiveInfinity;
        View.MaxPictureSize = new Vector2(maxWidth - Padding.Horizontal, maxHeight - Padding.Vertical);
    }

    public void OnHover(bool isOver)
    {
        IsHovered = isOver;
        if (Style.Hovered != Style.Normal) MarkDirty();
    }

    public virtual (float Min, float Preferred, bool Expands) MeasureWidth() =>
        (View.MinWidth + Padding.Horizontal, View.PreferredWidth + Padding.Horizontal, false);

    public virtual float MeasureHeight(float width) =>
        Style.FixedHeight > 0 ? Style.FixedHeight * Scale : View.MeasureHeight(width - Padding.Horizontal) + Padding.Vertical;

    /// <summary>Called by the layout, with y counting downwards from the top of the parent.</summary>
    public virtual void SetLayoutRect(float x, float y, float width, float height) => SetRect(x, y, width, height);

    /// <summary>Moves it to the nearest whole pixels, with y counting downwards from the top of the parent.</summary>
    public void SetRect(float x, float y, float width, float height)
    {
        var min = new Vector2(RoundToPixel(x), RoundToPixel(y));
        var max = new Vector2(RoundToPixel(x + width), RoundToPixel(y + height));
        Place = Place.TopLeft(0, 0) with
        {
            Position = min with { Y = -min.Y },
            Size = Vector2.Max(max - min, Vector2.Zero),
        };
    }

    // The pointer does not report that it has left a control that was hidden.
    protected override void OnDisabled() => OnHover(false);

    protected override void Build(Mesh mesh, Rect rect)
    {
        var colors = Colors;
        if (colors.Background.A > 0) DrawBackground(mesh, rect, colors.Background);
        var content = rect.Shrink(Padding);
        content.X += Style.ContentOffset.X * Scale;
        content.Y -= Style.ContentOffset.Y * Scale;
        DrawContent(mesh, content, colors.Text);
    }

    protected virtual void DrawBackground(Mesh mesh, Rect rect, Color color) => mesh.AddBox(rect, color, Style.Corner * Scale);

    protected virtual void DrawContent(Mesh mesh, Rect rect, Color color) => View.Draw(mesh, rect, color, _tints.Content * _tints.All);

    // MathF.Round rounds halves to even numbers, which makes a line of one pixel disappear in some places and double in others.
    private static float RoundToPixel(float length) =>
        MathF.Floor(length * Screen.PixelsPerUnit + 0.5f) / Screen.PixelsPerUnit;

    private GuiColors ColorsOf(PressState state) => state switch
    {
        PressState.Hovered => Style.Hovered,
        PressState.Pressed => Style.Pressed,
        _ => Style.Normal,
    };
}
