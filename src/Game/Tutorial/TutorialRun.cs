using System.Collections;
using Game.Tutorial.Steps;

namespace Game.Tutorial;

/// <summary>Runs the steps of one tutorial, and ends it properly even when a step fails.</summary>
internal sealed class TutorialRun(
    TutorialState tutorial, Func<TutorialViewType, ITutorialView?> loadView, Action<string> onStepCompleted, Action onEnded)
{
    private const float MaxSecondsWithoutTargets = 5;

    private readonly Queue<ITutorialStep> _steps = new(tutorial.Steps.Values);
    private Routine? _loop;
    private bool _isOver;

    public ITutorialView? View { get; private set; }

    public ITutorialStep? CurrentStep => _steps.TryPeek(out var step) ? step : null;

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

        // RunSteps has thrown. The events of the remaining steps are still raised, because features wait for them.
        UnloadView();
        foreach (var step in _steps) step.Skip();
        End();
    }

    private IEnumerator RunSteps()
    {
        while (!_isOver && _steps.TryPeek(out var step))
        {
            // Checked every frame, so that the player has no time to leave the window before the step highlights it.
            var secondsWithoutTargets = 0f;
            while (!step.CheckToStart() && secondsWithoutTargets < MaxSecondsWithoutTargets)
            {
                // The next target may appear only in the frame after a press. Until then, the last view keeps the window open.
                if (step.MissesTargets) secondsWithoutTargets += Time.DeltaTime;
                else UnloadView();
                yield return null;
            }

            UnloadView();

            // The player may have removed the targets between two steps. Waiting for them would block popups and saving for good.
            if (secondsWithoutTargets >= MaxSecondsWithoutTargets)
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
