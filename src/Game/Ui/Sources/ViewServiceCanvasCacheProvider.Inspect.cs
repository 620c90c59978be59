/*
 * Draws the three window sources as sections that can be entered, in the order in which SourceOf
 * searches them.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Ui.Sources;

public sealed partial class ViewServiceCanvasCacheProvider : IDUVO
{
    private EnterExitContext Sections => field ??= new();

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        "Cached".DuvoLabel().Enter_Inspect(_cached).Nl();
        "Assets".DuvoLabel().Enter_Inspect(_assets).Nl();
        "Addressable".DuvoLabel().Enter_Inspect(_addressable).Nl();
    }
}
