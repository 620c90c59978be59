/*
 * Lists the five inputs as rows and keeps the index of the opened one in _inspectedManager, where
 * -1 means none. Each row needs its own index, since InspectRow stores it when the row is clicked.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.SpecialEffects;

public sealed partial class SpecialEffectShadersService : IDUVO
{
    private int _inspectedManager = -1;

    void IDUVO.Inspect()
    {
        RandomSeed.InspectInList_Nested(ref _inspectedManager, 0).Nl();
        EffectsTime.InspectInList_Nested(ref _inspectedManager, 1).Nl();
        GyroscopeParallax.InspectInList_Nested(ref _inspectedManager, 2).Nl();
        MousePosition.InspectInList_Nested(ref _inspectedManager, 3).Nl();
        NoiseTexture.InspectInList_Nested(ref _inspectedManager, 4).Nl();
    }

    /// <summary>A switch, a name and the button that opens the page.</summary>
    internal static bool InspectRow(string name, ref bool isEnabled, ref int edited, int index)
    {
        // Reports only the switch, so callers write Enabled, and run its setter, just when it
        // changed.
        var isSwitched = ToggleIcon(ref isEnabled);
        if (name.DuvoLabel().ClickLabel() | Icon.Enter.Click()) edited = index;
        return isSwitched;
    }
}
