using static Tarnwick.Inspect.duvo;

namespace Game.App.Routines;

using Icon = Tarnwick.Inspect.Icon;

public partial class DelayToken : IDUVO_ListInspect, IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => ToString();

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        (IsDone ? Icon.Done : Icon.Wait).Draw(IsDone ? "Over" : "In force", defaultButtonSize);
        ToString().DuvoLabel().Write();
    }
}
