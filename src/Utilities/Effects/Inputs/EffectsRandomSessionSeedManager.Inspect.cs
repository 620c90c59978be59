/*
 * Draws the page for the range of the random seeds, and a list row that shows the range only while
 * the seeds are enabled.
 */
namespace Tarnwick.SpecialEffects;

public sealed partial class EffectsRandomSessionSeedManager : IDUVO, IDUVO_ListInspect
{
    void IDUVO.Inspect()
    {
        var (min, max) = (Min, Max);
        // The single | draws the second field even when the first was edited; || would skip it for
        // that frame.
        var isChanged = "Min".DuvoLabel(90).Edit(ref min).Nl() | "Max".DuvoLabel(90).Edit(ref max).Nl();
        (Min, Max) = (min, max);
        if (Icon.Refresh.Click("Regenerate").Nl() | isChanged) Regenerate();
        "X,Y - Value in selected Range".DuvoLabel().WriteHint();
        "Z - (1- to 1)".DuvoLabel().WriteHint();
        "W - (0 - 1)".DuvoLabel().WriteHint();
    }

    void IDUVO_ListInspect.InspectInList(ref int edited, int index)
    {
        var isEnabled = Enabled;
        var range = Enabled ? $"({Min} to {Max})" : "";
        if (SpecialEffectShadersService.InspectRow($"Random Seed {range}", ref isEnabled, ref edited, index)) Enabled = isEnabled;
    }
}
