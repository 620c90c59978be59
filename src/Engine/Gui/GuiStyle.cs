namespace Engine.Gui;

/// <summary>Where the content of a control lies in it.</summary>
public enum TextAnchor
{
    UpperLeft, UpperCentre, UpperRight,
    MiddleLeft, MiddleCentre, MiddleRight,
    LowerLeft, LowerCentre, LowerRight,
}

/// <summary>What a control looks like in one state. A clear ground is not drawn.</summary>
public readonly record struct GuiColors(Color Text, Color Ground = default);

/// <summary>
/// How one kind of control looks, in GUI units. A control copies its style at the call, so one may be changed and used again within
/// a pass. Make variants of those in <see cref="Gui.Skin"/> with <c>with</c>.
/// </summary>
public sealed record GuiStyle
{
    public float FontSize { get; set; } = 14;

    public FontWeight Weight { get; set; } = FontWeight.Medium;

    public bool IsItalic { get; set; }

    public TextAnchor Alignment { get; set; } = TextAnchor.MiddleLeft;

    /// <summary>Breaks the text into lines where it is too wide; otherwise only line feeds start a new one.</summary>
    public bool Wraps { get; set; }

    /// <summary>Ends a text that is too wide with an ellipsis; otherwise it sticks out.</summary>
    public bool Clips { get; set; }

    /// <summary>Reads colour, size, weight and sprite tags; otherwise they show letter for letter.</summary>
    public bool ReadsTags { get; set; }

    /// <summary>Between the ground's edge and the content.</summary>
    public Insets Padding { get; set; }

    /// <summary>Outside the ground. Of two neighbouring margins the larger one counts.</summary>
    public Insets Margin { get; set; }

    /// <summary>Moves the content to the right and down.</summary>
    public Vector2 ContentOffset { get; set; }

    /// <summary>Zero: as high as the content asks.</summary>
    public float FixedHeight { get; set; }

    public GuiColors Normal { get; set; } = new(Color.White);

    /// <summary>The mouse rests on the control.</summary>
    public GuiColors Hovered { get; set; } = new(Color.White);

    public GuiColors Pressed { get; set; } = new(Color.White);

    /// <summary>A ticked toggle, the chosen tab, a field with the keyboard.</summary>
    public GuiColors On { get; set; } = new(Color.White);

    public float Corner { get; set; }

    /// <summary>Sets the text colour of all four states.</summary>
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
