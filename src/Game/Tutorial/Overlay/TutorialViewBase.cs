using System.Collections;
using Game.Tutorial.Highlights;

namespace Game.Tutorial.Overlay;

/// <summary>What both overlays have, back to front: a shadow that may block, the lit controls, and a guard over all of it.</summary>
public abstract class TutorialViewBase : InnerView<TutorialStepPrototype>, ITutorialView
{
    private readonly Subject<bool> _result = new();

    public Observable<bool> Result => _result;

    public TutorialButtonHighlight Highlight { get; } = new();

    public TutorialBubbleText Bubble { get; } = new();

    /// <summary>Null until the view is filled.</summary>
    public TutorialStepPrototype? Step { get; private set; }

    /// <summary>Whether the step is on the screen and waits for the player.</summary>
    public bool IsListening { get; private set; }

    /// <summary>The control that leads on: the button of the speech, or else the first target.</summary>
    public GameObject? Offered =>
        Bubble.ApplyButton.Active ? Bubble.ApplyButton.GameObject : Highlight.Targets.FirstOrDefault()?.GameObject;

    protected Box Shadow { get; } = new(Palette.Veil) { Name = "Shadow", Alpha = 0 };

    /// <summary>Swallows every press while the view comes and goes, so that none is lost or made twice.</summary>
    protected HitArea Guard { get; } = new() { Name = "Guard" };

    private bool HasResult { get; set; }

    public static T Load<T>() where T : TutorialViewBase, new() => Singleton.Get<TutorialCanvas>()!.Content.AddChild(new T());

    public sealed override IEnumerator FillAsync(TutorialStepPrototype step)
    {
        Step = step;
        Guard.Active = Shadow.CatchesPointer = step.HasBlock || step.HasApplyButton;
        HoldPopups("Tutorial Step");
        Collector.Add(ViewService.TakeEscape(static () => { }));
        Subscribe(Highlight.Result, _ => Finish());
        yield return base.FillAsync(step);
        yield return Show(step);
        (IsListening, Guard.Active) = (!HasResult, HasResult);

        // .ci/play reads this line to learn where to click.
        var spot = Screen.ToPixel((Offered ?? GameObject).CanvasRect.Centre);
        Log.Info($"Tutorial step {step.Id} waits at {spot.X:0} {Screen.PixelSize.Y - spot.Y:0}");
    }

    public abstract IEnumerator OnHide();

    public void Unload()
    {
        Close();
        GameObject.Destroy();
    }

    protected abstract IEnumerator Show(TutorialStepPrototype step);

    protected void Finish()
    {
        (HasResult, IsListening, Guard.Active) = (true, false, true);
        _result.OnNext(true);
    }

    /// <summary>Leaves the screen. The control that was taken over acts now, unless the step will ask for it again.</summary>
    protected void CloseAndAct()
    {
        if (!Active) return;
        var button = Close();
        if (HasResult || Step is { NotSkippable: false }) button?.Clicked.Invoke();
    }

    private Button? Close()
    {
        var button = Highlight.ReturnButton();
        Highlight.Reset();
        ClearCollectors();
        IsListening = Active = false;
        return button;
    }
}
