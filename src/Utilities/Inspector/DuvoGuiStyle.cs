namespace Tarnwick.Inspect;

/// <summary>A look with a variant for each place that it is drawn in, each made when it is first needed.</summary>
public sealed partial class DuvoGuiStyle(Func<GuiStyle> generator)
{
    private GuiStyle? _editorGui;
    private GuiStyle? _playtime;
    private GuiStyle? _editorGuiInList;
    private GuiStyle? _playtimeInList;

    /// <summary>The variant for where the page is being drawn now.</summary>
    public GuiStyle Current => (duvo.PaintingGameViewUI, duvo.Styles.InList) switch
    {
        (true, false) => _playtime ??= generator(),
        (true, true) => _playtimeInList ??= generator(),
        (false, false) => _editorGui ??= generator(),
        (false, true) => _editorGuiInList ??= generator(),
    };
}
