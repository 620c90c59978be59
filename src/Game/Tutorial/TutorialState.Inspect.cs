using Game.Tutorial.Steps;
using static Tarnwick.Inspect.duvo;

namespace Game.Tutorial;

public sealed partial class TutorialState : IDUVO, IDUVO_ListInspect, IGotReadOnlyName
{
    private EnterExitContext Sections => field ??= new EnterExitContext();

    private CollectionInspectorMeta ConditionsMeta => field ??= FixedList("Conditions");

    private CollectionInspectorMeta StepsMeta => field ??= FixedList("Steps");

    private List<ITutorialStep> ShownSteps => field ??= [.. Steps.Values];

    string IGotReadOnlyName.GetReadOnlyName() => Id;

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        ConditionsMeta.Enter_List(StartCondition).Nl();
        StepsMeta.Enter_List(ShownSteps).Nl();
    }

    private static CollectionInspectorMeta FixedList(string name) =>
        new(name, allowDeleting: false, allowReordering: false, showAddButton: false, showEditListButton: false);

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        (ShownSteps.TrueForAll(static step => step.IsDone) ? PageIcon.Done : CheckToStart() ? PageIcon.Active : PageIcon.Wait).Draw(defaultButtonSize);
        if (PageIcon.Enter.Click("Inspect") | Id.DuvoLabel().ClickLabel()) edited = index;
    }
}
