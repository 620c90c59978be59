namespace Game.Ui.Stack;

internal sealed partial class ViewRequest : IDUVO, IDUVO_ListInspect, IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => Type.ToString();

    void IDUVO.Inspect()
    {
        $"Opened with: {Data.GetNameForInspector()}".DuvoLabel().Nl();
        if (LiveView is { } view) view.Nested_Inspect().Nl();
        else "The window does not exist yet".DuvoLabel().WriteHint();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        if (IsDirty) (HideRequested ? "Hiding" : "New Data").DuvoLabel().Write();
        if (Type.ToString().DuvoLabel().ClickLabel() | PageIcon.Enter.Click($"Inspect {Type}")) edited = index;
    }
}
