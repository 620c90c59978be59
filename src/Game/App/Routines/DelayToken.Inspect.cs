/*
 * Draws a token in a list as an icon for done or waiting, followed by its reason or Unnamed.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.App.Routines;

public partial class DelayToken : IDUVO_ListInspect, IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => ToString();

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        (IsDone ? PageIcon.Done : PageIcon.Wait).Draw(IsDone ? "Over" : "In force", defaultButtonSize);
        ToString().DuvoLabel().Write();
    }
}
