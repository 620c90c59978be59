using System.Collections;

namespace Game.Tutorial.Steps;

/// <summary>A step that shows its overlay until the overlay reports a result.</summary>
public partial class EmptyTutorialStep : TutorialStep
{
    private string _stage = "Not started";

    protected bool HasResult { get; private set; }

    protected virtual bool IsOver => HasResult;

    public override IEnumerator OnExecute(ITutorialView? view)
    {
        if (view is null) throw new InvalidOperationException($"Step {Prototype.Id} has no view; give it the view type 'simple'");
        HasResult = false;
        _stage = "Being shown";
        using (view.Result.Subscribe(_ => HasResult = true))
        {
            yield return view.FillAsync(Prototype);
            _stage = "Waiting for result";
            while (!IsOver) yield return null;
        }
        _stage = "Hiding";
        yield return view.OnHide();
        _stage = "Done";
    }
}

/// <summary>A step that points something out; the overlay marks its targets for a time.</summary>
public sealed class HighlightObjectTutorialStep : EmptyTutorialStep;

/// <summary>A step that waits until its control is pressed, has left the screen, or another window comes to the top.</summary>
public sealed partial class PushButtonTutorialStep(IViewService views) : EmptyTutorialStep
{
    private bool _hasLeft;

    protected override bool WasAccomplished => HasResult || !Prototype.NotSkippable;

    protected override bool IsOver => HasResult || _hasLeft || !HasTargets;

    // Subscribes before the overlay is shown: a window that opens during that time would otherwise stay blocked by it.
    public override IEnumerator OnExecute(ITutorialView? view)
    {
        _hasLeft = false;
        var window = views.LatestTopVisibleView.CurrentValue;
        using (views.LatestTopVisibleView.Subscribe(top => _hasLeft |= top != window)) yield return base.OnExecute(view);
    }
}
