/*
 * Holds the default look of the controls as one GuiStyle per kind, all built from a small palette
 * of fixed colours. GuiSession keeps a skin and takes a style such as Window from it. The skin's
 * properties can only be set while it is made, but the styles in them stay mutable, so setting a
 * colour on one of them shows wherever that object is used. Each new skin builds its own styles,
 * while a copy made by a with expression shares those that it does not replace.
 */
namespace Engine.Gui;

/// <summary>The styles of controls that are called without one.</summary>
public sealed record GuiSkin
{
    private static readonly Color Ink = Color.Hex(0x1E082C);
    private static readonly Color Plum = Color.Hex(0x2E1040);
    private static readonly Color Dusk = Color.Hex(0x42165A);
    private static readonly Color Raised = Color.Hex(0x5B2C78);
    private static readonly Color Lit = Color.Hex(0x6D3A8D);
    private static readonly Color Tape = Color.Hex(0x35D0BE);
    private static readonly Color DarkTape = Color.Hex(0x128C86);
    private static readonly Color Mist = Color.Hex(0xEBD3F8);

    /// <summary>For areas. It is opaque, so that the game behind it does not distract.</summary>
    public GuiStyle Area { get; init; } = AllStates(new(Color.White, Plum)) with { Padding = 6 };

    public GuiStyle Window { get; init; } = AllStates(new(Color.White, Color.Hex(0x3B1450))) with { Padding = 6, Corner = 8 };

    /// <summary>
    /// Names a text colour only, so no background of its own is drawn.
    /// </summary>
    public GuiStyle WindowTitle { get; init; } =
        AllStates(new(Tape)) with { FontSize = 15, Weight = FontWeight.Bold, Margin = 4, Clips = true };

    public GuiStyle Label { get; init; } = AllStates(new(Color.White)) with { Margin = 4, Padding = (0, 3), Wraps = true };

    public GuiStyle Box { get; init; } = AllStates(new(Mist, Dusk)) with
    {
        Alignment = TextAnchor.MiddleCentre,
        Margin = 4,
        Padding = 6,
        Corner = 5,
        Wraps = true,
    };

    /// <summary>
    /// Sets each state itself, because they differ. On puts dark Ink on the bright Tape where the
    /// others put white on darker grounds, so a ground and its text must be changed together.
    /// </summary>
    public GuiStyle Button { get; init; } = new()
    {
        Alignment = TextAnchor.MiddleCentre,
        Margin = 4,
        Padding = (9, 4),
        Corner = 5,
        Clips = true,
        Normal = new(Color.White, Raised),
        Hovered = new(Color.White, Lit),
        Pressed = new(Color.White, DarkTape),
        On = new(Ink, Tape),
    };

    public GuiStyle Tab { get; init; } = new()
    {
        Alignment = TextAnchor.MiddleCentre,
        Weight = FontWeight.SemiBold,
        Margin = (1, 4),
        Padding = (9, 5),
        Corner = 5,
        Clips = true,
        Normal = new(Mist, Dusk),
        Hovered = new(Color.White, Lit),
        Pressed = new(Color.White, DarkTape),
        On = new(Ink, Tape),
    };

    /// <summary>The background colour is that of the check box.</summary>
    public GuiStyle Toggle { get; init; } = new()
    {
        Margin = 4,
        Padding = (0, 3),
        Wraps = true,
        Normal = new(Color.White, Raised),
        Hovered = new(Color.White, Lit),
        Pressed = new(Color.White, DarkTape),
        On = new(Color.White, Tape),
    };

    /// <summary>The background colours are for the line, <see cref="GuiStyle.On"/> for its part left of the knob.</summary>
    public GuiStyle Slider { get; init; } = AllStates(new(Mist, Raised)) with { Margin = 4, On = new(Mist, Tape) };

    /// <summary>
    /// On looks like the other states: a GuiTextBox marks the focus with an outline of its own.
    /// </summary>
    public GuiStyle Field { get; init; } = AllStates(new(Color.White, Ink)) with { Margin = 4, Padding = (6, 4), Corner = 4 };

    /// <summary>
    /// Fills all four states, since one left out would fall back to the white text without
    /// background of GuiStyle.
    /// </summary>
    private static GuiStyle AllStates(GuiColors colors) => new() { Normal = colors, Hovered = colors, Pressed = colors, On = colors };
}
