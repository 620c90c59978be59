namespace Engine.Gui;

/// <summary>
/// A size option, such as <see cref="Gui.Width"/>, or a style for one control. A <see cref="GuiStyle"/> converts to it:
/// <c>Gui.Label("Total", heading, Gui.MaxWidth(90))</c>.
/// </summary>
public readonly record struct GuiOption
{
    internal GuiOption(GuiOptionKind kind, float value)
    {
        Kind = kind;
        Value = value;
    }

    private GuiOption(GuiStyle? style)
    {
        Kind = GuiOptionKind.Style;
        Style = style;
    }

    internal GuiOptionKind Kind { get; }
    internal float Value { get; }
    internal GuiStyle? Style { get; }

    /// <summary>Null stands for the default style of the control.</summary>
    public static implicit operator GuiOption(GuiStyle? style) => new(style);
}

internal enum GuiOptionKind : byte { Style, Width, MinWidth, MaxWidth, ExpandWidth, Height, MinHeight, MaxHeight }
