/*
 * Checks the tutorial rows as data, without playing them. Run first builds each tutorial to see
 * whether its constructor accepts the row, then checks the steps and triggers one by one, and last
 * compares the order of the events over the whole tutorial. The later checks read the row itself
 * and not the object that was built.
 */
using Game.Tutorial.Overlay;
using Game.Tutorial.Steps;
using Game.Tutorial.Triggers;

namespace Game.Tutorial;

/// <summary>Every tutorial can start, each of its steps can end, and it switches on again what it has switched off.</summary>
internal sealed class TutorialsCheck : DataCheck
{
    /// <summary>
    /// A pair names the event that switches something off and the one that switches it on again. A
    /// new event that disables something needs its pair here, or Run does not notice when it is
    /// left off.
    /// </summary>
    private static readonly (GameEventType Off, GameEventType On)[] Locks =
    [
        (GameEventType.disableTutorialSave, GameEventType.enableTutorialSave),
        (GameEventType.disableAddCryptals, GameEventType.enableAddCryptals),
        (GameEventType.disableMoneyTimeDetail, GameEventType.enableMoneyTimeDetail),
        (GameEventType.disableBuySkillButton, GameEventType.enableBuySkillButton),
        (GameEventType.disableHappinessToggle, GameEventType.enableHappinessToggle),
        (GameEventType.disableExitButton, GameEventType.enableExitButton),
    ];

    public override void Run(ResourceService tables, DataReport report)
    {
        foreach (var (tutorial, check) in report.Rows(tables.TutorialPrototype))
        {
            // Built only for the exceptions of its constructor; the object is dropped.
            check.Succeeds(
                () => _ = new TutorialState(tutorial, new TutorialStepFactory(), new TutorialConditionFactory()), "it cannot start");
            foreach (var step in tutorial.Steps) CheckStep(step, check);
            foreach (var trigger in tutorial.Triggers.Concat(tutorial.Steps.SelectMany(step => step.Triggers)))
                CheckTrigger(trigger, tables, check);

            // Kept in step order, with the start events of a step before its end events, because
            // the comparison below goes by position.
            var events = tutorial.Steps.SelectMany(step => step.OnStartedEvent.Concat(step.OnCompletedEvent)).ToList();
            // LastIndexOf gives -1 for an absent event, so a tutorial that raises neither passes.
            // Off at 2 and on at 5 passes; off at 5 and on at 2 fails, and so does off at 0
            // without an on, since 0 is more than -1.
            foreach (var (off, on) in Locks)
                check.Require(events.LastIndexOf(off) <= events.LastIndexOf(on), $"it ends under '{off}'; raise '{on}' in a later step");
        }
    }

    private static void CheckStep(TutorialStepPrototype step, RowCheck check)
    {
        foreach (var key in new[] { step.BodyText, step.HeaderText }.Where(key => key.IsNonEmpty())) check.Text(key);
        // The rules here read as "the case does not apply, or its condition holds". Only a plain
        // TutorialStep may have a view type other than simple.
        Require(step.Type == nameof(TutorialStep) || step.TutorialViewType == TutorialViewType.simple,
            "shows something; give it the view type 'simple'");
        Require(step.TailType == "" || TailsView.Exists(step.TailType), $"has the unknown tail '{step.TailType}'; mind the letter case");
        Require(string.IsNullOrEmpty(step.BodyText) || step.AnchorType != TutorialViewAnchorType.none,
            "has a speech; give it an AnchorType");
        Require(step.BodyText.IsNonEmpty() || !step.HasApplyButton, "has its button on the speech; give it a BodyText");
        Require(step.HighlighterType == HighlightTypeEnum.none || step.TargetIds.Count > 0, "has a highlighter; give it TargetIds");
        Require(step.Type != nameof(PushButtonTutorialStep) || step.HighlighterType != HighlightTypeEnum.none,
            "waits for a press; give it a HighlighterType");
        // Without a highlighter the step passes even if it has no button, since DelayAfterText can
        // end it.
        Require(step.Type != nameof(EmptyTutorialStep) || step.HighlighterType == HighlightTypeEnum.none
            || step.HasApplyButton || step.HasFullSizeApplyButton, "would never end; give it a button");

        void Require(bool holds, string problem) => check.Require(holds, $"the step '{step.Id}' {problem}");
    }

    private static void CheckTrigger(TutorialTriggerPrototype trigger, ResourceService tables, RowCheck check)
    {
        if (trigger.Type == nameof(TutorialCompletedTrigger)) check.Id(tables.TutorialPrototype, TableValue.Text(trigger.Value));
        // A trigger without Args, or whose jobId is absent or not a string, names no job to look
        // up.
        if (trigger.Args?.GetValueOrDefault("jobId") is not string key) return;
        // Compared with the Key of the jobs, not with the keys of the table.
        check.Require(tables.JobsPrototype.Data.Values.Any(job => job.Key == key), $"no job has the key '{key}'; use a Key of jobs.json");
    }
}
