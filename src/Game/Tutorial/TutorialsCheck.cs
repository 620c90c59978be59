using Game.Data.Checks;
using Game.Tutorial.Steps;

namespace Game.Tutorial;

/// <summary>Checks the table "tutorial".</summary>
internal sealed class TutorialsCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        foreach (var (tutorial, check) in report.Rows(tables.TutorialPrototype))
        {
            check.Succeeds(
                () => _ = new TutorialState(tutorial, new TutorialStepFactory(), new TutorialConditionFactory()), "it cannot start");
            foreach (var step in tutorial.Steps)
            {
                foreach (string? key in new[] { step.BodyText, step.HeaderText }.Where(key => key.IsNonEmpty())) check.Text(key);
                check.Require(
                    step.Type == nameof(TutorialStep) || step.TutorialViewType == TutorialViewType.simple,
                    $"the step '{step.Id}' shows something; give it the view type 'simple'");
            }
        }
    }
}
