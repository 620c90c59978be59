namespace Game.Ui.Motion;

public sealed partial class BlurRevealAnimation
{
    public override void Inspect()
    {
        if (CaptureScreenShot && Singleton.Get<ScreenBlurController>() is null)
            "Screen Blur Controller not found".DuvoLabel().WriteWarning();
        if ("Animate".DuvoLabel().Click().Nl()) Play();
        $"Animation Type: {animationType}".DuvoLabel().Nl();
        $"Take Screen Shot: {CaptureScreenShot}, {Command}".DuvoLabel().Nl();
        $"Animation Duration: {Duration}".DuvoLabel().Nl();
        if (!Appears && contentToHide.GameObject.GetAllInChildren<BlurRevealAnimation>(includeInactive: true).Contains(this))
            $"Dissapear animation will keep the Content hidden. It shouldn't be a child of {contentToHide.Name}".DuvoLabel().WriteWarning();
    }
}
