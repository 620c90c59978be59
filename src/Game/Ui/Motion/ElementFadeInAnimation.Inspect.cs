/*
 * Shows the current alpha and edits the delay and duration, which take effect when Animate next
 * runs.
 */
namespace Game.Ui.Motion;

public sealed partial class ElementFadeInAnimation
{
    public override void Inspect()
    {
        $"Canvas: {Group.Alpha:0.00}".DuvoLabel().Nl();
        var delay = Delay;
        if ("Delay".DuvoLabel(90).Edit(ref delay, 0, 5).Nl()) Delay = delay;
        var duration = Duration;
        if ("Duration".DuvoLabel(90).Edit(ref duration, 0, 5).Nl()) Duration = duration;
    }
}
