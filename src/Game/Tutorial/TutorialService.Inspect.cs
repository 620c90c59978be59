/*
 * Draws the debug page of the tutorial service, with shortcuts that change its real state. While
 * no section is open, the page shows the run summary and the buttons; entering a section hides
 * them. The buttons work on the same run, list of finished ids and trigger subscriptions as the
 * game, so their effects last after the page is closed.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Tutorial;

public sealed partial class TutorialService : IDUVO
{
    private string? _stepToDebug;

    private EnterExitContext Sections => field ??= new EnterExitContext();

    private CollectionInspectorMeta TutorialsMeta => field ??= CollectionInspectorMeta.Fixed("Tutorials Data");

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (!Sections.IsAnyEntered) InspectRun();
        var step = _run?.CurrentStep;
        if ($"Current Step: {step?.Prototype.Id} ".DuvoLabel().IsConditionally_Entered(step is not null).Nl()) step.Try_Nested_Inspect();
        if ("Done".DuvoLabel().AddCount(_tutorialsDone).IsEntered().Nl()) "Done".DuvoLabel().Edit_List(_tutorialsDone).Nl();
        TutorialsMeta.Enter_List(_tutorials).Nl();
    }

    private void InspectRun()
    {
        $"Tutorial Is Tun: {TutorialIsRun} {TutorialInProgress}".DuvoLabel().Nl();
        $"TutorialIsOverlaying: {TutorialIsOverlaying}".DuvoLabel().Nl();
        if ("Stop Tutorial".DuvoLabel("Ends this tutorial and all others").Click().Nl()) FinishAll();
        if ("Reset Tutorial".DuvoLabel("All tutorials can start again").Click().Nl()) RestartAll();

        // The default below reads the first element, which would throw on an empty list.
        if (_tutorials.Count == 0) return;

        "Step to Debug".DuvoLabel(100).Write();
        _stepToDebug ??= _tutorials[0].Id;
        Select(ref _stepToDebug, _tutorials.ConvertAll(static tutorial => tutorial.Id));
        // Passes over the start conditions: TryStartTutorial asks only that nothing runs and that
        // the id is in _tutorials.
        if (!TutorialIsRun && PageIcon.Play.Click("Start the tutorial")) TryStartTutorial(_stepToDebug);
        Nl();
    }

    private void RestartAll()
    {
        // Emptied first, because AddUnfinished leaves out the finished ids. BindTriggers then
        // replaces the subscriptions of the old objects.
        _tutorialsDone.Clear();
        AddUnfinished();
        BindTriggers();
    }

    // The handlers that switch saving and purchases on again stay subscribed, because a later tutorial needs them too.
    private void FinishAll()
    {
        // Cancelling does not go through End, so no following tutorial is started.
        CancelTutorial();
        // Marked before the events below, so that a trigger they set off finds IsDue false.
        foreach (var id in resources.TutorialPrototype.Data.Keys) _tutorialsDone.AddIfNew(id);
        GameEvents.Invoke(GameEventType.skipTutorial, removeAfterInvoke: true);
        Raise(GameEventType.enableTutorialSave);
        Raise(GameEventType.enableAddCryptals);
        _triggerSubscriptions.Clear();
    }
}
