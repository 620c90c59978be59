namespace Engine.Gui;

/// <summary>A text, a picture or both, with an optional tooltip. Strings and sprites convert to it.</summary>
public readonly record struct GuiContent(string? Text = null, Sprite? Picture = null, string? Tooltip = null)
{
    public GuiContent(string? text, string? tooltip) : this(text, null, tooltip) { }

    public GuiContent(Sprite? picture, string? tooltip = null) : this(null, picture, tooltip) { }

    public static implicit operator GuiContent(string? text) => new(text);

    public static implicit operator GuiContent(Sprite? picture) => new(picture);
}
