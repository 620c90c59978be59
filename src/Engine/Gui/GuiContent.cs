namespace Engine.Gui;

/// <summary>What a control shows: a text, a picture or both, and the tooltip of its whole area. Texts and sprites convert to it.</summary>
public readonly record struct GuiContent(string? Text = null, Sprite? Picture = null, string? Tooltip = null)
{
    public GuiContent(string? text, string? tooltip) : this(text, null, tooltip) { }

    public GuiContent(Sprite? picture, string? tooltip = null) : this(null, picture, tooltip) { }

    public static implicit operator GuiContent(string? text) => new(text);

    public static implicit operator GuiContent(Sprite? picture) => new(picture);
}
