namespace Engine.Gui.Controls;

/// <summary>Measures and draws the content of a control: a text, a picture, or a text with a picture to its left.</summary>
internal sealed class GuiContentView
{
    // A longer text would need a mesh of many megabytes, and nobody reads it in a label.
    private const int MaxCharacters = 10_000;
    private const float LineHeight = 1.25f;
    private const float PictureGap = 4;
    private const float MinTextWidth = 24;

    private readonly TextLayout _textLayout = new();
    private bool _isShaped;

    public GuiContent Content { get; private set; }

    public GuiStyle Style { get; private set; } = new();

    /// <summary>Canvas units per GUI unit.</summary>
    public float Scale { get; private set; }

    public float LineHeightInUnits => Style.FontSize * LineHeight * Scale;

    public bool IsEmpty => !HasText && Content.Picture is null;

    public bool HasText => !string.IsNullOrEmpty(Content.Text);

    /// <summary>The text without its tags.</summary>
    public string VisibleText => HasText ? RichText.VisibleText(Content.Text!, CreateTextStyle(), Style.ReadsTags) : "";

    public float MinWidth => HasText ? MathF.Min(PreferredWidth, MinTextWidth * Scale) : 0;

    public float PreferredWidth => HasText ? PictureColumnWidth + ShapedText.Measure(float.PositiveInfinity).X : PictureSize.X;

    /// <summary>What a picture without a text may take.</summary>
    public Vector2 MaxPictureSize { get; set; }

    // The picture beside a text is as high as a line.
    private float PictureColumnWidth => Content.Picture is null ? 0 : LineHeightInUnits + PictureGap * Scale;

    private Vector2 PictureSize => Content.Picture is { } picture
        ? FitInto(picture.Size, Vector2.Min(MaxPictureSize, picture.Size * Scale))
        : Vector2.Zero;

    private TextLayout ShapedText
    {
        get
        {
            if (_isShaped) return _textLayout;
            var text = Content.Text!;
            if (text.Length > MaxCharacters) text = text[..MaxCharacters] + "…";
            _textLayout.SetText(text, CreateTextStyle(), Style.ReadsTags);
            _isShaped = true;
            return _textLayout;
        }
    }

    /// <summary>Does nothing when all values are the same as before.</summary>
    /// <returns>Whether something changed.</returns>
    public bool Update(in GuiContent content, GuiStyle style, float scale)
    {
        var isSameStyle = Scale == scale && Style == style;
        if (isSameStyle && IsSame(Content, content)) return false;

        if (!isSameStyle || Content.Text != content.Text) _isShaped = false;
        if (!isSameStyle) Style = style with { };
        Scale = scale;
        Content = content;
        return true;
    }

    public float MeasureHeight(float width) => HasText ? ShapedText.Measure(width - PictureColumnWidth).Y : PictureSize.Y;

    public void Draw(Mesh mesh, Rect rect, Color textColor, Color pictureTint)
    {
        if (Content.Picture is { } picture)
        {
            var column = HasText ? new Rect(rect.X, rect.Centre.Y - LineHeightInUnits / 2, LineHeightInUnits, LineHeightInUnits) : rect;
            mesh.AddSprite(picture, Rect.Around(column.Centre, FitInto(picture.Size, column.Size)), pictureTint);
        }

        if (!HasText) return;
        rect = rect.Shrink(new Insets(Left: PictureColumnWidth));
        ShapedText.Fit(rect.Size);
        new TextPainter(mesh, _textLayout, textColor, textColor, null).Paint(rect);
    }

    private static Vector2 FitInto(Vector2 size, Vector2 room) => size * MathF.Max(0, MathF.Min(room.X / size.X, room.Y / size.Y));

    // Callers may wrap the same texture in a new sprite for each call.
    private static bool IsSame(in GuiContent one, in GuiContent other)
    {
        var isSamePicture = one.Picture == other.Picture || (one.Picture?.Texture is { } texture && texture == other.Picture?.Texture);
        return isSamePicture && one.Text == other.Text && one.Tooltip == other.Tooltip;
    }

    private TextStyle CreateTextStyle() => new(Style.FontSize * Scale, Style.Weight)
    {
        IsItalic = Style.IsItalic,
        Align = (TextAlign)((int)Style.Alignment % 3),
        VerticalAlign = (VerticalAlign)((int)Style.Alignment / 3),
        Fit = Style.Wraps ? TextFit.WrapOnly : Style.Clips ? TextFit.Truncate : TextFit.Overflow,
        LineHeight = LineHeight,
        JoinsLetters = false,
    };
}
