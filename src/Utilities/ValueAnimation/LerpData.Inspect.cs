/*
 * Shows which value last slowed the group and how many passes ran, as a panel and as a list line
 * with a reset button.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Lerp;

public sealed partial class LerpData : IDUVO, IDUVO_ListInspect
{
    void IDUVO.Inspect()
    {
        "Slowest:".DuvoLabel().Write();
        NameForInspector.DuvoLabel().Write_ForCopy().Nl();
        $"Updates: {_resets}".DuvoLabel().Nl();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        $"Lerp DP: {NameForInspector} [{_resets}]".DuvoLabel().Write();
        if (Icon.Refresh.Click("Reset stats"))
        {
            // Also drops the stored value, whose name would otherwise still be shown.
            NameForInspector = "None";
            _resets = 0;
        }

        if (Icon.Enter.Click()) edited = index;
    }
}
