/*
 * Turns a content, a style and a paint into sizes for the layout and a mesh for the screen. Show
 * stores all three and notes what has become stale. MeasureWidth and HeightIn then answer with
 * sizes, Put sets the place, and Build draws the ground and the content on it. Measuring and
 * drawing share one text layout, which Letters shapes again only when it is out of date.
 * Subclasses override State, Indent, DrawGround or the measures to become other controls.
 */
namespace Engine.Gui;

/// <summary>What the caller had set when it called a control.</summary>
internal readonly record struct GuiPaint(float Scale, Color All, Color Ground, Color Content);

/// <summary>A ground with a picture and a text on it: a label, a box or a picture. All other controls build on it.</summary>
internal class GuiControl : Graphic, IHoverHandler
{
    private const int MostCharacters = 10_000;
    private const float LineHeight = 1.25f;
    private const float PictureGap = 4;
    private const float MostPicturePadding = 3;
    private const float LeastTextWidth = 24;

    private readonly TextLayout _text = new();
    private GuiStyle _style = new();
    private GuiPaint _paint;
    /// <summary>
    /// False when _text no longer fits the text, style or scale. Read the layout through Letters,
    /// which checks this, unless it has just been called.
    /// </summary>
    private bool _isShaped;

    public GuiControl() => Box = new GuiBox { Control = this };

    public GuiBox Box { get; }

    /// <summary>The page that hears what happens to it.</summary>
    public GuiPage Page { get; set; } = null!;

    public GuiContent Content { get; private set; }

    public string FocusName { get; set; } = "";

    /// <summary>Ticked, chosen, or with the keyboard.</summary>
    public bool IsOn { get; set => Change(ref field, value); }

    public bool IsHovered { get; private set; }

    public virtual bool CanScroll => false;

    /// <summary>What a reader sees of its text.</summary>
    public virtual string Text => HasText ? RichText.VisibleText(Content.Text!, TextStyle, _style.ReadsTags) : "";

    /// <summary>How it stands in a line of the page; nothing for mere room.</summary>
    public virtual string Reading => HasText || Content.Picture is null ? Text : $"<{Content.Tooltip ?? Content.Picture.Name}>";

    /// <summary>Whether it answers to clicks or keys.</summary>
    public virtual bool CanBeUsed => false;

    protected internal override bool SnapsToPixels => true;

    protected GuiStyle Style => _style;

    protected float Scale => _paint.Scale;

    protected virtual PressState State => IsHovered ? PressState.Hovered : PressState.Normal;

    /// <summary>Room for what stands left of the content, such as the box of a toggle.</summary>
    protected virtual float Indent => 0;

    /// <summary>
    /// IsOn wins over hovering and pressing. The tints multiply the style's colours, so white
    /// leaves them as they are.
    /// </summary>
    protected GuiColors Colors
    {
        get
        {
            var colors = IsOn ? _style.On : State switch
            {
                PressState.Hovered => _style.Hovered,
                PressState.Pressed => _style.Pressed,
                _ => _style.Normal,
            };
            return new GuiColors(colors.Text * _paint.Content * _paint.All, colors.Ground * _paint.Ground * _paint.All);
        }
    }

    protected Insets ScaledPadding
    {
        get
        {
            var padding = _style.Padding;
            // A picture without text gets at most 3 units of padding per side: 8 becomes 3, while
            // 2 stays 2. The scale is applied afterwards.
            if (!HasText && Content.Picture is not null)
            {
                padding = new Insets(
                    MathF.Min(padding.Left, MostPicturePadding), MathF.Min(padding.Top, MostPicturePadding),
                    MathF.Min(padding.Right, MostPicturePadding), MathF.Min(padding.Bottom, MostPicturePadding));
            }

            return new Insets(padding.Left * Scale, padding.Top * Scale, padding.Right * Scale, padding.Bottom * Scale);
        }
    }

    private bool HasText => !string.IsNullOrEmpty(Content.Text);

    /// <summary>
    /// Needs a text that is not null, so callers check HasText first. A text of 10,001 characters
    /// is shaped as its first 10,000 and an ellipsis.
    /// </summary>
    private TextLayout Letters
    {
        get
        {
            if (_isShaped) return _text;
            _isShaped = true;
            var text = Content.Text!.Length <= MostCharacters ? Content.Text : Content.Text[..MostCharacters] + "…";
            _text.SetText(text, TextStyle, _style.ReadsTags);
            return _text;
        }
    }

    /// <summary>
    /// Alignment counts row by row, three to a row: 5 gives column 5 % 3 = 2 and row 5 / 3 = 1.
    /// Wrapping takes precedence over clipping.
    /// </summary>
    private TextStyle TextStyle => new(_style.FontSize * Scale, _style.Weight)
    {
        IsItalic = _style.IsItalic,
        Align = (TextAlign)((int)_style.Alignment % 3),
        VerticalAlign = (VerticalAlign)((int)_style.Alignment / 3),
        Fit = _style.Wraps ? TextFit.Flow : _style.Clips ? TextFit.Cut : TextFit.Overflow,
        LineHeight = LineHeight,
        JoinsLetters = false,
    };

    private float RowHeight => _style.FontSize * LineHeight * Scale;

    /// <summary>Takes on whatever differs from what it shows.</summary>
    public void Show(in GuiContent content, GuiStyle style, in GuiPaint paint, in GuiWish wish)
    {
        // Compared before the fields below are overwritten. New tints alone cause a redraw but
        // keep the shaped text, since they do not affect its measures.
        var isSameLook = _paint.Scale == paint.Scale && _style == style;
        if (!isSameLook || _paint != paint || !IsSame(Content, content)) MarkDirty();
        if (!isSameLook || Content.Text != content.Text) _isShaped = false;
        // A copy, because the caller may change its style object later; compared with itself, it
        // would never seem different.
        if (!isSameLook) _style = style with { };
        (_paint, Content) = (paint, content);
        // Without a tooltip or a visible normal ground, the control lets the pointer through to
        // what lies behind it.
        CatchesPointer = !string.IsNullOrEmpty(content.Tooltip) || _style.Normal.Ground.A * paint.Ground.A * paint.All.A > 0;
        var margin = style.Margin;
        Box.As(GuiBoxKind.Control, wish);
        // Scale reads _paint, so this has to follow the assignment above.
        Box.Margin = new Insets(margin.Left * Scale, margin.Top * Scale, margin.Right * Scale, margin.Bottom * Scale);
    }

    public void OnHover(bool isOver)
    {
        IsHovered = isOver;
        if (_style.Hovered != _style.Normal) MarkDirty();
    }

    /// <summary>The least width, the one that the content asks for, and whether more is welcome.</summary>
    public virtual (float Least, float Natural, bool Grows) MeasureWidth()
    {
        var around = ScaledPadding.Horizontal + Indent;
        // The least width leaves the picture out, as that can shrink to nothing.
        if (!HasText) return (around, around + PictureSize(float.PositiveInfinity).X, false);
        var text = Letters.Measure(float.PositiveInfinity).X;
        var natural = around + text + (Content.Picture is null ? 0 : RowHeight + PictureGap * Scale);
        // Longer text may be squeezed to 24 units: with 10 around it and a text of 100, the least
        // is 34 and the natural width 110. Shorter text keeps its natural width.
        return (MathF.Min(natural, around + LeastTextWidth * Scale), natural, false);
    }

    public virtual float HeightIn(float width)
    {
        // A fixed height is the whole height, so no padding is added.
        if (_style.FixedHeight > 0) return _style.FixedHeight * Scale;
        var padding = ScaledPadding;
        // Takes off the same parts that MeasureWidth adds. If the two disagree, text wraps at a
        // width other than the one it was measured for.
        var room = width - padding.Horizontal - Indent;
        if (!HasText) return MathF.Max(Indent > 0 ? RowHeight : 0, PictureSize(room).Y) + padding.Vertical;
        if (Content.Picture is not null) room -= RowHeight + PictureGap * Scale;
        return Letters.Measure(room).Y + padding.Vertical;
    }

    /// <summary>The layout has found its place.</summary>
    public virtual void Put(float x, float y, float width, float height) => Lie(x, y, width, height);

    /// <summary>Moves it to that place in its parent, or to the nearest whole pixels.</summary>
    public void Lie(float x, float y, float width, float height)
    {
        var pixels = Screen.PixelsPerUnit;
        // Rounds the edges, not the size, so that neighbours still meet. At one pixel per unit, x
        // 10.4 and width 5.2 give 10 to 16, and a neighbour at 15.6 also starts at 16.
        var min = new Vector2(WholePixels(x), WholePixels(y));
        var max = new Vector2(WholePixels(x + width), WholePixels(y + height));
        // The layout counts y downwards but Position upwards, hence the minus.
        GameObject.Place = Place.TopLeft(0, 0) with { Position = min with { Y = -min.Y }, Size = Vector2.Max(max - min, Vector2.Zero) };

        // Halves go up: rounded to even numbers, a line of one pixel would vanish at every other place.
        float WholePixels(float length) => MathF.Floor(length * pixels + 0.5f) / pixels;
    }

    protected override void Build(Mesh mesh, Rect rect)
    {
        var colors = Colors;
        // A ground with no alpha is skipped along with whatever an override of DrawGround adds to
        // it.
        if (colors.Ground.A > 0) DrawGround(mesh, rect, colors.Ground);
        var offset = _style.ContentOffset * Scale;
        rect = rect.Shrink(ScaledPadding);
        DrawContent(mesh, rect with { X = rect.X + offset.X, Y = rect.Y - offset.Y }, colors.Text);
    }

    protected virtual void DrawGround(Mesh mesh, Rect rect, Color color) => mesh.AddBox(rect, color, Style.Corner * Scale);

    protected virtual void DrawContent(Mesh mesh, Rect rect, Color color)
    {
        rect = rect.Shrink(new Insets(Left: Indent));
        if (Content.Picture is { } picture)
        {
            var area = HasText ? new Rect(rect.X, rect.Centre.Y - RowHeight / 2, RowHeight, RowHeight) : rect;
            // The smaller ratio keeps the shape: a picture of 32 by 16 in an area of 20 by 20
            // becomes 20 by 10.
            var size = picture.Size * MathF.Min(area.Width / picture.Size.X, area.Height / picture.Size.Y);
            mesh.AddSprite(picture, Rect.Around(area.Centre, size), _paint.Content * _paint.All);
            rect = rect.Shrink(new Insets(Left: RowHeight + PictureGap * Scale));
        }

        if (!HasText) return;
        // Letters shapes stale text here, which is why the next line can use _text directly.
        Letters.Fit(rect.Size);
        new TextPainter(mesh, _text, color, color, null).Paint(rect);
    }

    /// <summary>
    /// Different sprites with the same texture count as equal, so a caller that makes a new sprite
    /// for each pass does not force a redraw.
    /// </summary>
    private static bool IsSame(in GuiContent one, in GuiContent other) =>
        one.Text == other.Text && one.Tooltip == other.Tooltip
        && (one.Picture == other.Picture || (one.Picture?.Texture is { } texture && texture == other.Picture?.Texture));

    // Pictures shrink to their room and keep their shape.
    private Vector2 PictureSize(float width)
    {
        if (Content.Picture is not { } picture) return default;
        // A wished height goes before a greatest height; with neither, only the width limits the
        // picture.
        var height = (Box.Wish.Height ?? Box.Wish.MaxHeight ?? float.PositiveInfinity) - ScaledPadding.Vertical;
        if (Box.Wish.Width is { } fixedWidth) width = MathF.Min(width, fixedWidth - ScaledPadding.Horizontal);
        // Never larger than the picture's own size times Scale, nor negative when padding uses up
        // the room. At scale 1, 64 by 64 in a width of 32 becomes 32 by 32.
        return picture.Size * MathF.Max(0, MathF.Min(Scale, MathF.Min(width / picture.Size.X, height / picture.Size.Y)));
    }
}
