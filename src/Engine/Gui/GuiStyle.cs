namespace Engine.Gui;

/// <summary>The position of the content in its control.</summary>
public enum TextAnchor
{
    UpperLeft, UpperCentre, UpperRight,
    MiddleLeft, MiddleCentre, MiddleRight,
    LowerLeft, LowerCentre, LowerRight,
}

/// <summary>The colours of a control in one state. A transparent background is not drawn.</summary>
public readonly record struct GuiColors(Color Text, Color Background = default);

/// <summary>
/// How a control looks. Lengths are GUI units. Each call copies the style, so it may be changed and used again in the same pass.
/// Variants of the default styles are made with <c>with</c>: <c>Gui.Skin.Label with { FontSize = 20 }</c>.
/// </summary>
public sealed record GuiStyle
{
    public float FontSize { get; set; } = 14;

    public FontWeight Weight { get; set; } = FontWeight.Medium;

    public bool IsItalic { get; set; }

    public TextAnchor Alignment { get; set; } = TextAnchor.MiddleLeft;

    /// <summary>Whether a text that is too wide continues on the next line.</summary>
    public bool Wraps { get; set; }

    /// <summary>Whether a text that is too wide ends in an ellipsis. Otherwise it overflows.</summary>
    public bool Clips { get; set; }

    /// <summary>Whether colour, size, weight and sprite tags are applied. Otherwise they are shown as text.</summary>
    public bool ReadsTags { get; set; }

    /// <summary>Between the edge of the background and the content.</summary>
    public Insets Padding { get; set; }

    /// <summary>Outside the background. Between two controls, the larger of their margins counts.</summary>
    public Insets Margin { get; set; }

    /// <summary>Moves the content to the right and downwards.</summary>
    public Vector2 ContentOffset { get; set; }

    /// <summary>0 for the height of the content.</summary>
    public float FixedHeight { get; set; }

    public GuiColors Normal { get; set; } = new(Color.White);

    /// <summary>Under the mouse.</summary>
    public GuiColors Hovered { get; set; } = new(Color.White);

    public GuiColors Pressed { get; set; } = new(Color.White);

    /// <summary>For a ticked toggle, the selected tab and the field with the focus.</summary>
    public GuiColors On { get; set; } = new(Color.White);

    public float Corner { get; set; }

    /// <summary>The text colour of <see cref="Normal"/>. Setting it changes all four states.</summary>
    public Color TextColor
    {
        get => Normal.Text;
        set
        {
            Normal = Normal with { Text = value };
            Hovered = Hovered with { Text = value };
            Pressed = Pressed with { Text = value };
            On = On with { Text = value };
        }
    }
}
