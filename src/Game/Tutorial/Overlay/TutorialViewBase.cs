using System.Collections;
using Game.Tutorial.Highlights;

namespace Game.Tutorial.Overlay;

/// <summary>The parts of both overlays, from back to front: a shadow that may block input, the highlight, and a guard over both.</summary>
public abstract class TutorialViewBase : InnerView<TutorialStepPrototype>, ITutorialView
{
    private readonly Subject<bool> _result = new();

    public Observable<bool> Result => _result;

    public bool IsRunningClick { get; private set; }

    public TutorialButtonHighlight Highlight { get; } = new();

    public TutorialBubbleText Bubble { get; } = new();

    /// <summary>Null until the view is filled.</summary>
    public TutorialStepPrototype? Step { get; private set; }

    /// <summary>Whether the step is on the screen and waits for the player.</summary>
    public bool IsListening { get; private set; }

    /// <summary>The control that ends the step: the button of the speech, or else the first target.</summary>
    public GameObject? Offered =>
        Bubble.ApplyButton.Active ? Bubble.ApplyButton.GameObject : Highlight.Targets.FirstOrDefault()?.GameObject;

    protected Box Shadow { get; } = new(Palette.Veil) { Name = "Shadow", Alpha = 0 };

    /// <summary>Blocks all input while the view is being shown or hidden.</summary>
    protected HitArea Guard { get; } = new() { Name = "Guard" };

    private bool HasResult { get; set; }

    public static T Load<T>() where T : TutorialViewBase, new() => Singleton.Get<TutorialCanvas>()!.Content.AddChild(new T());

    public sealed override IEnumerator FillAsync(TutorialStepPrototype step)
    {
        Step = step;
        var blocksInput = step.HasBlock || step.HasApplyButton;
        Guard.Active = blocksInput;
        Shadow.CatchesPointer = blocksInput;
        HoldPopups("Tutorial Step");
        Collector.Add(ViewService.TakeEscape(static () => { }));
        Subscribe(Highlight.Result, _ => Finish());
        yield return base.FillAsync(step);
        yield return Show(step);
        IsListening = !HasResult;
        Guard.Active = HasResult;

        // .ci/play reads from this line where to click.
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
        HasResult = true;
        IsListening = false;
        Guard.Active = true;
        _result.OnNext(true);
    }

    /// <summary>Hides the view. Runs the click handlers of the highlighted button now, unless the step will be repeated.</summary>
    protected void CloseAndAct()
    {
        if (!Active) return;
        var button = Close();
        if (!HasResult && Step is not { NotSkippable: false }) return;
        IsRunningClick = true;
        button?.Clicked.Invoke();
        IsRunningClick = false;
    }

    private Button? Close()
    {
        var button = Highlight.ReturnButton();
        Highlight.Reset();
        ClearCollectors();
        IsListening = false;
        Active = false;
        return button;
    }
}
