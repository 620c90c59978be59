namespace Engine.Gui;

/// <summary>
/// A size or a style for one control, as made by <see cref="Gui.Width"/> and its relatives. A <see cref="GuiStyle"/> converts to one,
/// so that both stand in the same list: <c>Gui.Label("Total", heading, Gui.MaxWidth(90))</c>.
/// </summary>
public readonly record struct GuiOption
{
    internal GuiOption(GuiOptionKind kind, float value) => (Kind, Value) = (kind, value);

    private GuiOption(GuiStyle? style) => (Kind, Style) = (GuiOptionKind.Style, style);

    internal GuiOptionKind Kind { get; }
    internal float Value { get; }
    internal GuiStyle? Style { get; }

    /// <summary>Null leaves the control its usual style.</summary>
    public static implicit operator GuiOption(GuiStyle? style) => new(style);
}

internal enum GuiOptionKind : byte { Style, Width, MinWidth, MaxWidth, ExpandWidth, Height, MinHeight, MaxHeight }
