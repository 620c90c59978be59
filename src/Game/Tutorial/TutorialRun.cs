using System.Collections;
using Game.Tutorial.Steps;

namespace Game.Tutorial;

/// <summary>Leads through the steps of one tutorial, and brings it to its end even when a step fails.</summary>
internal sealed class TutorialRun(
    TutorialState tutorial, Func<TutorialViewType, ITutorialView?> loadView, Action<string> onStepCompleted, Action onEnded)
{
    private const float MostSecondsWithoutTargets = 5;

    private readonly Queue<ITutorialStep> _steps = new(tutorial.Steps.Values);
    private Routine? _loop;
    private bool _isOver;

    public ITutorialView? View { get; private set; }

    public void Start() => Routine.Start(Watch());

    public void Stop()
    {
        _isOver = true;
        _loop?.Stop();
        UnloadView();
    }

    private IEnumerator Watch()
    {
        _loop = Routine.Start(RunSteps());
        if (_isOver) Stop();
        yield return _loop;
        if (_isOver) yield break;

        // The loop broke off with an error. Features wait for the events of the steps that are left.
        UnloadView();
        foreach (var step in _steps) step.Skip();
        End();
    }

    private IEnumerator RunSteps()
    {
        while (!_isOver && _steps.TryPeek(out var step))
        {
            // Asked every frame: in a longer pause a quick click could leave the window that the step is about to light up.
            float missed = 0;
            while (!step.CheckToStart() && missed < MostSecondsWithoutTargets)
            {
                if (step.MissesTargets) missed += Time.DeltaTime;
                yield return null;
            }

            // Between two steps the player may have done away with the target, and popups and saving wait for the tutorial's end.
            if (missed >= MostSecondsWithoutTargets)
            {
                Log.Warning($"Tutorial step {step.Prototype.Id} is left out: its targets are not on the screen");
                _steps.Dequeue().Skip();
                continue;
            }

            View = loadView(step.Prototype.TutorialViewType);
            step.OnEnter();
            yield return step.OnExecute(View);
            step.OnExit();
            if (step.IsDone) onStepCompleted(_steps.Dequeue().Prototype.Id);
            UnloadView();
        }
        if (!_isOver) End();
    }

    private void End()
    {
        _isOver = true;
        onEnded();
    }

    private void UnloadView()
    {
        if (View is not { } view) return;
        View = null;
        Log.Guard(view.Unload, tutorial.Id);
    }
}
