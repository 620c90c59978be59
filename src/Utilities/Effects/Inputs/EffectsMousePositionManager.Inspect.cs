/*
 * Shows the two global vectors as text to copy, and a list row whose switch goes through Enabled,
 * so the shader keyword changes with it.
 */
namespace Tarnwick.SpecialEffects;

public sealed partial class EffectsMousePositionManager : IDUVO, IDUVO_ListInspect
{
    void IDUVO.Inspect()
    {
        $"Position: {_mousePosition}".DuvoLabel().Write_ForCopy().Nl();
        $"Dynamics: {_mouseDynamics}".DuvoLabel().Write_ForCopy().Nl();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        var isEnabled = Enabled;
        if (SpecialEffectShadersService.InspectRow("Mouse Position", ref isEnabled, ref edited, index)) Enabled = isEnabled;
    }
}
