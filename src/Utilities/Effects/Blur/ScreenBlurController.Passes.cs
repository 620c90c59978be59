/*
 * Processes a captured picture in passes and publishes the results as global textures.
 * SetUpProcessing comes first, in the update after a capture, and picks the next Step;
 * ProcessScreen or BlurBackground then advances the work once per update. Both share the one
 * _effect buffer, so the background is blurred only after the screen is finished. BackgroundState
 * tells whether the background has its own buffer or follows the screen's picture and its effect.
 */
namespace Tarnwick.SpecialEffects;

public sealed partial class ScreenBlurController
{
    public const string ScreenReadTexture = "_twBw_Global_Screen_Read";
    public const string ProcessedScreenTexture = "_twBw_Global_Screen_Effect";
    public const string BackgroundTexture = "_twBw_Global_Screen_Background";
    public const string IterationValue = "_twBw_Screen_Blur_Iteration";

    private const int Passes = 10;

    // Small, because the cost of a pass grows with its pixels and a blurred picture has no detail.
    private const int EffectSize = 256;

    private readonly LogicWrappers.CountUpToMax _screenGrabBlurCounter = new(Passes);
    private readonly LogicWrappers.CountUpToMax _backgroundBlurCounter = new(Passes);
    private readonly ShaderProperty.TextureValue _screenGlobal = new(ScreenReadTexture);
    private readonly ShaderProperty.TextureValue _processedGlobal = new(ProcessedScreenTexture);
    private readonly ShaderProperty.TextureValue _backgroundGlobal = new(BackgroundTexture);
    private readonly ShaderProperty.FloatValue _iteration = new(IterationValue);
    private readonly OnDemandRenderTexture.ScreenSize _screen = new("Screen Read");
    private readonly OnDemandRenderTexture.ScreenSize _background = new("Background Read");
    private readonly OnDemandRenderTexture.DoubleBuffer _effect = new("Blur Effect", EffectSize);

    private static Shader CopyDownscale => Shader.Get("Effects/Downscale");

    private bool BackgroundFollowsScreen => BackgroundState == BackgroundScreenShotData.UsingOverlayScreenGrab;

    /// <summary>Copies the current content of the processed screen texture to the background.</summary>
    public void BlitScreenToBackground()
    {
        // The copy is needed because the next capture overwrites _screen. The background counter
        // is not restarted, so the copy gets only the passes that are left.
        RenderTextureBlit.Blit(_processedGlobal.GlobalValue, _background.GetOrCreateTexture);
        ShowBackground(_background, BackgroundScreenShotData.ExclusiveBuffer);
    }

    private static Shader ShaderFor(ProcessCommand command) => Shader.Get(command switch
    {
        ProcessCommand.WashAway => "Effects/WashAway",
        ProcessCommand.ZoomOut => "Effects/ZoomOut",
        _ => "Effects/Blur",
    });

    private void SetUpProcessing()
    {
        // Both globals get the new picture here, before Update runs the waiting callbacks.
        _screenGlobal.Set(_screen);
        _processedGlobal.Set(_screen);
        // The request is tested first, so it is used up even when an uninitialized background
        // would be retaken anyway.
        if (_backgroundUpdate.TryUseRequest() || BackgroundState == BackgroundScreenShotData.Uninitialized) RetakeBackground();

        if (_processCommand != ProcessCommand.Nothing)
        {
            _effect.SetSourceAndTarget(_screen, _processedGlobal, CopyDownscale);
            _screenGrabBlurCounter.Restart();
            Step = BlurStep.BlurringFullScreen;
            return;
        }

        // With no effect on the screen, a shared background is copied to its own buffer so that it
        // can still be blurred: BlurBackgroundIfDue accepts only ExclusiveBuffer.
        if (BackgroundFollowsScreen) BlitScreenToBackground();
        BlurBackgroundIfDue();
    }

    private void RetakeBackground()
    {
        _backgroundBlurCounter.Restart();
        if (BackgroundGrabber is { } grabber)
        {
            grabber.RenderTo(_background.GetOrCreateTexture);
            ShowBackground(_background, BackgroundScreenShotData.ExclusiveBuffer);
        }
        else
        {
            ShowBackground(_screen, BackgroundScreenShotData.UsingOverlayScreenGrab);
        }
    }

    // A new Version prevents _effect from copying the blur of an older background over this one.
    private void ShowBackground(OnDemandRenderTexture.ScreenSize buffer, BackgroundScreenShotData state)
    {
        _background.Version++;
        _backgroundGlobal.Set(buffer);
        BackgroundState = state;
    }

    private void ProcessScreen()
    {
        _screenGrabBlurCounter.AddOne();
        RunPass(_screenGrabBlurCounter.Count, _processCommand);
        // Set again after each pass, so a shared background shows the same progress as the screen.
        if (BackgroundFollowsScreen) _backgroundGlobal.Set(_effect);
        if (_screenGrabBlurCounter.IsFinished) BlurBackgroundIfDue();
    }

    private void BlurBackgroundIfDue()
    {
        // A shared background has already received the screen's effect, so only one with its own
        // buffer and passes left is blurred here.
        var isDue = !_backgroundBlurCounter.IsFinished && BackgroundState == BackgroundScreenShotData.ExclusiveBuffer;
        if (isDue) _effect.SetSourceAndTarget(_background, _backgroundGlobal, CopyDownscale);
        Step = isDue ? BlurStep.BlurringBackground : BlurStep.Off;
    }

    private void BlurBackground()
    {
        _backgroundBlurCounter.AddOne();
        // The call that finishes the count draws nothing and only ends the work, whereas
        // ProcessScreen still draws in its last call.
        if (_backgroundBlurCounter.IsFinished) Step = BlurStep.Off;
        else RunPass(_backgroundBlurCounter.Count, ProcessCommand.Blur);
    }

    private void RunPass(int iteration, ProcessCommand command)
    {
        // Set before the blit, because the shader reads the iteration as a global while it draws.
        _iteration.GlobalValue = iteration;
        _effect.BlitToTarget(ShaderFor(command));
    }
}
