namespace Engine.Gui;

/// <summary>What the user has typed into one of several fields and the caller has not taken over yet.</summary>
public class GuiDraft
{
    /// <summary>The text that the caller passed when the user typed last.</summary>
    public string ReplacedText { get; private set; } = "";

    /// <summary>The field that shows it.</summary>
    internal GuiTextField? Field { get; set; }

    internal void Start(GuiTextField field, string replacedText)
    {
        Field = field;
        field.Draft = this;
        ReplacedText = replacedText;
    }
}
