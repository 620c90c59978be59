/*
 * Draws the page and list row of the parallax input. Each slider edits a local copy, because a
 * property cannot be passed by reference.
 */
namespace Tarnwick.SpecialEffects;

public sealed partial class GyroscopeParallaxManager : IDUVO, IDUVO_ListInspect
{
    void IDUVO.Inspect()
    {
        $"Offset: {AccumulatedOffset:0.000}".DuvoLabel().Nl();
        var sensitivity = Sensitivity;
        if ("Sensitivity".DuvoLabel(90).Edit(ref sensitivity, 0, 1).Nl()) Sensitivity = sensitivity;
        var speed = CentralizeSpeed;
        // At 0 the offset is no longer pulled back to the centre.
        if ("Fade Speed".DuvoLabel(90).Edit(ref speed, 0, 10).Nl()) CentralizeSpeed = speed;
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        var isEnabled = Enabled;
        if (SpecialEffectShadersService.InspectRow("Gyroscope", ref isEnabled, ref edited, index)) Enabled = isEnabled;
    }
}
