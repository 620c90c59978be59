/*
 * Draws a tutorial in the debug inspector, as one row in a list and as a page with its start
 * conditions and steps. Both read the live objects, so the icon of the row follows the game.
 */
using Game.Tutorial.Steps;
using static Tarnwick.Inspect.duvo;

namespace Game.Tutorial;

public sealed partial class TutorialState : IDUVO, IDUVO_ListInspect, IGotReadOnlyName
{
    private EnterExitContext Sections => field ??= new EnterExitContext();

    private CollectionInspectorMeta ConditionsMeta => field ??= CollectionInspectorMeta.Fixed("Conditions");

    private CollectionInspectorMeta StepsMeta => field ??= CollectionInspectorMeta.Fixed("Steps");

    /// <summary>
    /// Copied once, on first use, after the constructor has filled Steps.
    /// </summary>
    private List<ITutorialStep> ShownSteps => field ??= [.. Steps.Values];

    string IGotReadOnlyName.GetReadOnlyName() => Id;

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        ConditionsMeta.Enter_List(StartCondition).Nl();
        StepsMeta.Enter_List(ShownSteps).Nl();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        // Also true for a tutorial without steps.
        var isDone = ShownSteps.TrueForAll(static step => step.IsDone);
        (isDone ? PageIcon.Done : CheckToStart() ? PageIcon.Active : PageIcon.Wait).Draw(defaultButtonSize);
        // The single | draws the label even when the icon was clicked; || would skip it.
        if (PageIcon.Enter.Click("Inspect") | Id.DuvoLabel().ClickLabel()) edited = index;
    }
}
