/*
 * Swaps content under cover of a picture. Animate requests a screenshot, and Switch, run as its
 * callback, shows the picture at full alpha and changes the content in the same step. The picture
 * then fades, revealing the new state.
 */
using System.Collections;

namespace Game.Ui.Motion;

/// <summary>
/// Shows or hides content behind a screenshot, which then fades out. Place it above that content, not inside it.
/// </summary>
public sealed partial class BlurRevealAnimation(Group contentToHide, BlurRevealAnimation.AnimationType animationType = default)
    : AnimationBase
{
    private readonly Group _picture = new() { Alpha = 0, BlocksPointer = false };
    private Tween? _fade;

    /// <summary>Whether the content appears or disappears.</summary>
    public enum AnimationType { Appear, Disappear }

    public float Duration { get; set; } = 0.7f;

    /// <summary>If false, the latest screenshot is used.</summary>
    public bool CaptureScreenShot { get; set; } = true;

    public ScreenBlurController.ProcessCommand Command { get; set; }

    private bool Appears => animationType == AnimationType.Appear;

    public override IEnumerator Animate() => Animate(onHidden: null, updateBackground: false);

    public IEnumerator Animate(Action? onHidden, bool updateBackground)
    {
        // Null if no capture is wanted or no controller exists. Either way Switch runs at once, so
        // the routine cannot wait for ever.
        var blur = CaptureScreenShot ? Singleton.Get<ScreenBlurController>() : null;
        if (CaptureScreenShot && blur is null) Log.Error("Blur Camera singleton not found");

        var isSwitched = false;
        if (blur is null) Switch();
        else blur.RequestUpdate(Switch, Command, updateBackground);
        while (!isSwitched) yield return null;

        // The picture still covers everything here, so the callback can change what lies behind it
        // unseen.
        Log.Guard(onHidden, this);
        // Disappear waits for this fade, or until the object is inactive. Appear ends a frame
        // later while the fade goes on, so the content is usable early.
        _fade = _picture.FadeTo(0, Duration);
        while (!Appears && !_fade.IsDone && GameObject.IsActiveInHierarchy) yield return null;
        yield return null;

        void Switch()
        {
            // A fade left from an earlier play would pull the alpha down again.
            _fade?.Kill();
            _picture.Alpha = 1;
            contentToHide.Alpha = Appears ? 1 : 0;
            contentToHide.Interactable = Appears;
            contentToHide.BlocksPointer = Appears;
            isSwitched = true;
        }
    }

    protected override GameObject Layout() => new("BlurReveal") { Components = [_picture, BlurredScreen.Cover()] };

    protected override void OnAttached()
    {
        // Hidden from the start, so the content doesn't show before the animation plays.
        if (Appears) contentToHide.Alpha = 0;
    }
}
