/*
 * Draws the inspector page of the blur controller: its current step and effect buffer, a settings
 * section and a debug section. The buttons call the controller's own methods, so they change its
 * live buffers and global textures. InspectBuffers lists both pictures, and InspectBuffer can make
 * either one the source of _effect.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.SpecialEffects;

public sealed partial class ScreenBlurController : IDUVO
{
    private EnterExitContext Sections => field ??= new();

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (!Sections.IsAnyEntered)
        {
            $"Step: {Step}".DuvoLabel().Nl();
            _effect.Nested_Inspect().Nl();
            // Runs a single pass outside the Step sequence, with iteration 1 and without touching
            // the counters.
            if (_effect.OriginalSource is not null && "Render Blur".DuvoLabel().Click().Nl()) RunPass(1, ProcessCommand.Blur);
        }

        if ("Settings".DuvoLabel().IsEntered().Nl())
        {
            var grab = Grab;
            if ("Grab Method".DuvoLabel().Edit_Enum(ref grab).Nl()) Grab = grab;
            $"Screen passes: {_screenGrabBlurCounter.Count}, background passes: {_backgroundBlurCounter.Count}".DuvoLabel().Nl();
        }

        if ("Debug".DuvoLabel().IsEntered().Nl()) InspectBuffers();
    }

    private void InspectBuffers()
    {
        // Nothing replaces the stored command only while Step is Off; at other times the new
        // picture gets the earlier command.
        if ("Grab Screenshot".DuvoLabel().Click()) RequestUpdate(null, ProcessCommand.Nothing, updateBackground: false);
        if ("Grab & Blur".DuvoLabel().Click().Nl()) RequestUpdate(null, ProcessCommand.Blur, updateBackground: false);
        InspectBuffer(_screen, _processedGlobal);
        InspectBuffer(_background, _backgroundGlobal);

        $"Background: {BackgroundState}".DuvoLabel().Nl();
        var isShown = BackgroundState != BackgroundScreenShotData.Uninitialized;
        // One call both draws a button and tests its click, so the second button can appear beside
        // the first unless that was just clicked.
        if (isShown && "Invalidate Background".DuvoLabel().Click()) InvalidateBackground();
        else if (_processedGlobal.LatestValue is not null && "Blit to Background".DuvoLabel().Click()) BlitScreenToBackground();
        Nl();
        if (BackgroundGrabber is { } grabber && $"Grab from Special Camera {grabber.Name}".DuvoLabel().Click().Nl())
            RetakeBackground();
    }

    private void InspectBuffer(OnDemandRenderTexture.ScreenSize buffer, ShaderProperty.TextureValue shownAs)
    {
        buffer.Nested_Inspect();
        if (buffer.IsInitialized && "To Effect Buffer".DuvoLabel($"Shown as {shownAs}").Click())
            _effect.SetSourceAndTarget(buffer, shownAs, CopyDownscale);
        Nl();
    }
}
