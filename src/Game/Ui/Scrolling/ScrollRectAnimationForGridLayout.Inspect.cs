/*
 * Adds controls for the target row or column to those of the base class. An edited target is only
 * stored, while Jump and Scroll also set Animating.
 */
namespace Game.Ui.Scrolling;

public sealed partial class ScrollRectAnimationForGridLayout
{
    public override void Inspect()
    {
        base.Inspect();
        if (!IsSetUp) return;

        var duration = Duration;
        // The field is drawn only in the mode that derives Speed from Duration.
        if (ScrollMode == AnimationSpeedMode.LerpFprDuration && "Duration".DuvoLabel(90).Edit(ref duration).Nl()) Duration = duration;
        var target = TargetScrollRowOrColumn;
        if ("Target".DuvoLabel(90).Edit(ref target)) TargetScrollRowOrColumn = target;
        if ("Jump".DuvoLabel().Click()) JumpToElement(target);
        if ("Scroll".DuvoLabel().Click().Nl()) ScrollToElement(target);
        $"Cell Size: {CellSize:0}".DuvoLabel().Nl();
    }
}
