/*
 * Offers inspector buttons to try both directions, either as a jump or animated, and shows what
 * the lerp data names as animating.
 */
namespace Game.Ui.Motion;

public sealed partial class AppearHideFromTarget : IDUVO
{
    void IDUVO.Inspect()
    {
        if ("Jump To Show".DuvoLabel().Click()) SetVisibleImmediately(show: true);
        if ("Jump To Hide".DuvoLabel().Click().Nl()) SetVisibleImmediately(show: false);
        if ("Animate To Show".DuvoLabel().Click()) SetTarget(show: true);
        if ("Animate To Hide".DuvoLabel().Click().Nl()) SetTarget(show: false);
        $"Animating by: {_lerpData.NameForInspector}".DuvoLabel().Nl();
    }
}
