using System.Collections;
using static Tarnwick.SpecialEffects.ScreenBlurController;

namespace Tarnwick.SpecialEffects;

/// <summary>Hides a change behind a screenshot taken before it, and then fades the screenshot out. It covers its own object.</summary>
public partial class BlurTransitionSimple : Component
{
    private readonly ShaderProperty.MaterialToggle _fadeToCenter = new("FADE_TO_CENTER");
    private readonly ShaderProperty.VectorValue _mouseDownPosition = new(EffectsMousePositionManager.PositionValue);
    private bool _skipFirst;

    public BlurTransitionSimple() => Reveal(skipAnimation: true);

    public Image BlurImage { get; } = BlurredScreen.Cover();

    public bool IsFading => Enabled && BlurImage.Alpha > 0;

    /// <summary>Used by calls that pass no mode.</summary>
    public ProcessCommand Mode { get; set; }

    /// <summary>Alpha per second of unscaled time.</summary>
    public float TransitionSpeed { get; set; } = 6;

    /// <summary>Covers the screen until the result is disposed or <see cref="Reveal"/> is called.</summary>
    /// <param name="onObscured">
    /// Called once, in a later frame, when the cover is visible. Without a <see cref="ScreenBlurController"/> there is no cover, but it
    /// is called all the same.
    /// </param>
    public IDisposable SetObscure(Action? onObscured, ProcessCommand? transitionMode = null, bool updateBackground = false)
    {
        var mode = transitionMode ?? Mode;
        var requested = Singleton.Try<ScreenBlurController>(blur => blur.RequestUpdate(OnCaptured, mode, updateBackground));
        if (!requested) World.Current.Post(() => Log.Guard(onObscured, this));
        return TwSharp.DisposableAction(() => Reveal(transitionMode: mode));

        void OnCaptured()
        {
            ObscureInternal();
            Log.Guard(onObscured, this);
        }
    }

    /// <summary>Covers the screen, makes the change and reveals it.</summary>
    public void Transition(Action? onObscured, ProcessCommand? transitionMode = null, bool updateBackground = false)
    {
        var mode = transitionMode ?? Mode;
        SetObscure(ChangeAndReveal, mode, updateBackground);

        void ChangeAndReveal()
        {
            Log.Guard(onObscured, this);
            Reveal(transitionMode: mode);
        }
    }

    /// <summary>Ends when the screen is covered, and leaves it covered.</summary>
    public IEnumerator SetObscureIEnumerator(ProcessCommand? transitionMode = null) => Until(done => SetObscure(done, transitionMode));

    /// <summary>Ends when the screen has been covered and the cover starts to fade out.</summary>
    public IEnumerator TransitionIEnumerator(ProcessCommand? transitionMode = null, bool updateBackground = false) =>
        Until(done => Transition(done, transitionMode, updateBackground));

    /// <summary>
    /// Stops catching the pointer at once. The fade starts one frame later, because the frame of the change can be long and would
    /// shorten it.
    /// </summary>
    public void Reveal(bool skipAnimation = false, ProcessCommand transitionMode = ProcessCommand.Nothing)
    {
        BlurImage.CatchesPointer = false;
        _skipFirst = !skipAnimation;
        Enabled = !skipAnimation;
        if (skipAnimation) BlurImage.Alpha = 0;
        else _fadeToCenter.SetOn(BlurImage.Material, transitionMode == ProcessCommand.ZoomOut);
    }

    public void ObscureInternal()
    {
        if (IsDestroyed) return;

        BlurImage.Alpha = 1;
        BlurImage.CatchesPointer = true;
        _mouseDownPosition.SetOn(BlurImage.Material, EffectsMousePositionManager.Pack(Pointer.Position, 1));
    }

    protected override void OnAttached() => GameObject.Add(BlurImage);

    protected override void Update()
    {
        Screen.RequestDraw();
        if (_skipFirst) _skipFirst = false;
        else if (!BlurImage.IsLerpingAlphaBySpeed(0, TransitionSpeed)) Enabled = false;
    }

    private static IEnumerator Until(Action<Action> start)
    {
        var done = false;
        start(() => done = true);
        while (!done) yield return null;
    }
}
