namespace Tarnwick.SpecialEffects;

/// <summary>
/// Takes a picture of the screen and processes it over the following frames, one pass a frame. The results are global shader textures:
/// the plain picture, the processed one, and a blurred background that is kept when later pictures are taken.
/// </summary>
public sealed partial class ScreenBlurController : Singleton.BehaniourBase
{
    private readonly LogicWrappers.Request _backgroundUpdate = new();
    private readonly List<Action> _onFirstRenderList = [];
    private ProcessCommand _processCommand;

    /// <summary>Where the picture of the screen comes from.</summary>
    public enum GrabMethod
    {
        /// <summary>The finished frame, once it has been drawn.</summary>
        ScreenCapture,

        /// <summary>The canvas is drawn a second time, in <see cref="Update"/>.</summary>
        RenderFromCamera,
    }

    /// <summary>The effect that is applied to the picture.</summary>
    public enum ProcessCommand { Blur, Nothing, WashAway, ZoomOut }

    /// <summary>The processing state of the latest picture.</summary>
    public enum BlurStep { Off, Requested, ReturnedFromCamera, BlurringFullScreen, BlurringBackground }

    /// <summary>Whether the background has its own picture or shares that of the screen.</summary>
    public enum BackgroundScreenShotData { Uninitialized, ExclusiveBuffer, UsingOverlayScreenGrab }

    public override string InspectedCategory => Singleton.Categories.RENDERING;

    public GrabMethod Grab { get; set; }

    public BlurStep Step { get; private set; }

    public BackgroundScreenShotData BackgroundState { get; private set; }

    public ScreenBlurBackgroundController? BackgroundGrabber =>
        Singleton.Get<ScreenBlurBackgroundController>() is { IsSetupAndEnabled: true } grabber ? grabber : null;

    /// <summary>Requests a new picture. Requests that are made before it is taken share it.</summary>
    /// <param name="onFirstRendered">Called once, in the update after the capture, when the global textures show the new picture.</param>
    public void RequestUpdate(
        Action? onFirstRendered = null, ProcessCommand afterScreenGrab = ProcessCommand.Blur, bool updateBackground = true)
    {
        if (onFirstRendered is not null) _onFirstRenderList.Add(onFirstRendered);
        if (Step == BlurStep.Off || afterScreenGrab != ProcessCommand.Nothing) _processCommand = afterScreenGrab;

        if (updateBackground) _backgroundUpdate.CreateRequest();
        else if (BackgroundState == BackgroundScreenShotData.UsingOverlayScreenGrab) BlitScreenToBackground();

        if (Step is not (BlurStep.Requested or BlurStep.ReturnedFromCamera)) RequestCapture();
        if (!IsRunning) ReleaseCallers();
    }

    /// <summary>Makes the next picture renew the background too.</summary>
    public void InvalidateBackground() => BackgroundState = BackgroundScreenShotData.Uninitialized;

    protected override void Update()
    {
        switch (Step)
        {
            case BlurStep.Requested when Grab == GrabMethod.RenderFromCamera:
                Graphics.Render(World.Current.Canvas, _screen.GetOrCreateTexture);
                AfterCaptured();
                break;
            case BlurStep.ReturnedFromCamera:
                SetUpProcessing();
                foreach (var callback in _onFirstRenderList.RemoveLast(_onFirstRenderList.Count)) Log.Guard(callback, this);
                break;
            case BlurStep.BlurringFullScreen:
                ProcessScreen();
                break;
            case BlurStep.BlurringBackground:
                BlurBackground();
                break;
        }
    }

    protected override void OnBeforeOnDisableOrEnterPlayMode(bool afterEnableCalled) => ReleaseCallers();

    private void RequestCapture()
    {
        Step = BlurStep.Requested;
        if (Grab == GrabMethod.ScreenCapture) Graphics.Capture(_screen.GetOrCreateTexture, AfterCaptured);
    }

    private void AfterCaptured()
    {
        Step = BlurStep.ReturnedFromCamera;
        _screen.Version++;
    }

    // Update does not run while this component is disabled, so the waiting callbacks would never be called.
    private void ReleaseCallers()
    {
        _onFirstRenderList.ForEach(World.Current.Post);
        _onFirstRenderList.Clear();
    }
}
