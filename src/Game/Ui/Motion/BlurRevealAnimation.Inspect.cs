/*
 * Lets the reveal be replayed and tuned in the inspector, and warns of setups that cannot work as
 * intended.
 */
namespace Game.Ui.Motion;

public sealed partial class BlurRevealAnimation
{
    public override void Inspect()
    {
        // The controller is needed only for a new screenshot.
        if (CaptureScreenShot && Singleton.Get<ScreenBlurController>() is null)
            "Screen Blur Controller not found".DuvoLabel().WriteWarning();
        if ("Animate".DuvoLabel().Click().Nl()) Play();
        $"Animation Type: {animationType}".DuvoLabel().Nl();
        // Properties cannot be passed by ref, so copies are edited and written back when changed.
        var (captures, command, duration) = (CaptureScreenShot, Command, Duration);
        if ("Take Screen Shot".DuvoLabel().ToggleIcon(ref captures).Nl()) CaptureScreenShot = captures;
        if (captures && "Screen Shot Post-Process".DuvoLabel().Edit_Enum(ref command).Nl()) Command = command;
        if ("Animation Duration".DuvoLabel().Edit(ref duration, 0, 5).Nl()) Duration = duration;
        // Disappearing leaves the content at alpha 0, which would also hide a picture inside it.
        if (!Appears && contentToHide.GameObject.GetAllInChildren<BlurRevealAnimation>(includeInactive: true).Contains(this))
            $"Dissapear animation will keep the Content hidden. It shouldn't be a child of {contentToHide.Name}".DuvoLabel().WriteWarning();
    }
}
