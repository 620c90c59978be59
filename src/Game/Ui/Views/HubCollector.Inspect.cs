/*
 * Draws the hub's pending flag, gate result and reaction count, evaluating the gates with no owner
 * on every draw.
 */
namespace Game.Ui.Views;

public sealed partial class HubCollector : IDUVO
{
    void IDUVO.Inspect()
    {
        $"Changed: {_isDirty}".DuvoLabel().Nl();
        $"Can Update: {CanUpdate(null)}".DuvoLabel().Nl();
        if ("Set Dirty()".DuvoLabel("Redraw at the end of the frame").Click().Nl()) SetDirty();
        $"Reactions: {_reactions.Count}".DuvoLabel().Nl();
    }
}
