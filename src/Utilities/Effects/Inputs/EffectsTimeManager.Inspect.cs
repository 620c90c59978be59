/*
 * Draws the page and list row of the effect clock. An edit writes to the shared clock, within the
 * range that Step allows before it restarts.
 */
namespace Tarnwick.SpecialEffects;

public sealed partial class EffectsTimeManager : IDUVO, IDUVO_ListInspect
{
    void IDUVO.Inspect()
    {
        var time = EffectTime;
        if ("Time".DuvoLabel(90).Edit(ref time, 0, ResetValue).Nl()) EffectTime = time;
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        var isEnabled = Enabled;
        if (SpecialEffectShadersService.InspectRow($"EffectsTimeManager:  {EffectTime:0.0}", ref isEnabled, ref edited, index))
            Enabled = isEnabled;
    }
}
