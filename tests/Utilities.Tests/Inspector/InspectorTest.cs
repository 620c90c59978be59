namespace Utilities.Tests.Inspector;

/// <summary>A developer page in a world of its own, used by real pointer and key events.</summary>
public abstract class InspectorTest : WorldTest, IDUVO
{
    private readonly duvo.GameView.Window _window = new(2.5f);

    /// <summary>An editor of one value.</summary>
    protected delegate duvo.ChangesToken Editor<T>(ref T value);

    protected InspectorTest() => Show(new GuiPage(() => _window.Render(this)));

    /// <summary>What the page draws in each pass.</summary>
    protected Action Page { get; set; } = () => { };

    /// <summary>The page's lines, without the one for tooltips.</summary>
    protected IEnumerable<string> Lines => World.GuiLines().Where(line => line.Trim() != "" && !line.StartsWith("ToolTip:"));

    void IDUVO.Inspect() => Page();

    /// <summary>Draws the page and taps its controls one after the other.</summary>
    protected void Tap(params string[] texts)
    {
        World.Step();
        foreach (var text in texts) World.TapGui(text);
    }

    /// <summary>Replaces the text of a field, letter by letter.</summary>
    protected void Type(string field, string text)
    {
        Tap(field);
        foreach (var letter in text) World.Type(letter.ToString());
    }
}
