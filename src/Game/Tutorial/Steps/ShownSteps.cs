using System.Collections;

namespace Game.Tutorial.Steps;

/// <summary>A step that shows its overlay until the overlay reports a result.</summary>
public class EmptyTutorialStep : TutorialStep
{
    protected bool HasResult { get; private set; }

    public override IEnumerator OnExecute(ITutorialView? view)
    {
        if (view is null) throw new InvalidOperationException($"Step {Prototype.Id} has no view; give it the view type 'simple'");
        HasResult = false;
        using (view.Result.Subscribe(_ => HasResult = true))
        {
            yield return view.FillAsync(Prototype);
            yield return WaitForEnd();
        }
        yield return view.OnHide();
    }

    protected virtual IEnumerator WaitForEnd()
    {
        while (!HasResult) yield return null;
    }
}

/// <summary>A step that points something out; the overlay marks its targets for a time.</summary>
public sealed class HighlightObjectTutorialStep : EmptyTutorialStep;

/// <summary>A step that waits until its control is pressed or another window comes to the top.</summary>
public sealed class PushButtonTutorialStep(IViewService views) : EmptyTutorialStep
{
    protected override bool WasAccomplished => HasResult || !Prototype.NotSkippable;

    protected override IEnumerator WaitForEnd()
    {
        bool hasLeft = false;
        var window = views.LatestTopVisibleView.CurrentValue;
        using var changes = views.LatestTopVisibleView.Subscribe(top => hasLeft |= top != window);
        while (!HasResult && !hasLeft) yield return null;
    }
}
