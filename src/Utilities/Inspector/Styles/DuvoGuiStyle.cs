namespace Tarnwick.Inspect;

/// <summary>A style of texts or buttons, with variants for the game's window and for list rows. Each is created on first use.</summary>
public sealed partial class DuvoGuiStyle(Func<GuiStyle> generator)
{
    private GuiStyle? _editorGui;
    private GuiStyle? _playtime;
    private GuiStyle? _editorGuiInList;
    private GuiStyle? _playtimeInList;

    /// <summary>The variant for the place that is being drawn now.</summary>
    public GuiStyle Current => (duvo.PaintingGameViewUI, duvo.Styles.InList) switch
    {
        (true, false) => _playtime ??= generator(),
        (true, true) => _playtimeInList ??= generator(),
        (false, false) => _editorGui ??= generator(),
        (false, true) => _editorGuiInList ??= generator(),
    };
}
