using static Tarnwick.Inspect.duvo;

namespace Game.Tutorial.Steps;

public partial class TutorialStep : IDUVO, IDUVO_ListInspect, IGotReadOnlyName
{
    private EnterExitContext Sections => field ??= new EnterExitContext();

    private CollectionInspectorMeta TriggersMeta => field ??= new("Triggers", showAddButton: false);

    string IGotReadOnlyName.GetReadOnlyName() => $"{GetType().Name} ({Prototype.Id})";

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        TriggersMeta.Enter_List(_startCondition).Nl();
        if (Prototype.OnStartedEvent.Count > 0) Prototype = Edit_Record(Prototype, nameof(Prototype.OnStartedEvent));
        if (Prototype.OnCompletedEvent.Count > 0) Prototype = Edit_Record(Prototype, nameof(Prototype.OnCompletedEvent));
        if (Sections.IsAnyEntered) return;

        InspectState();
        WriteTargets("Targets", Prototype.TargetIds);
        WriteTargets("Non Highlighted Targets", Prototype.NonHighlightedIds);
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        if (IsDone) PageIcon.Done.Draw(defaultButtonSize);
        if (PageIcon.Enter.Click("Inspect") | this.GetNameForInspector().DuvoLabel().ClickLabel()) edited = index;
    }

    private protected virtual void InspectState() => $"Is Done: {IsDone}  Can Start: {CheckToStart()}".DuvoLabel().Nl();

    private static void WriteTargets(string name, List<string> ids)
    {
        if (ids.Count == 0) return;

        name.DuvoLabel(Styles.ListLabel).Nl();
        foreach (var id in ids) $"{id}: {TutorialTarget.FindActive([id]).Count()} on the screen".DuvoLabel().Nl();
    }
}
