/*
 * Draws the bar's controls, each of which edits a local copy and writes it back through its
 * property only on a change, and buttons that start an animation.
 */
namespace Core.SpecialEffects;

public sealed partial class ProgressBarMaterialController : IDUVO
{
    void IDUVO.Inspect()
    {
        if (_fill is null) "Initial Not Set".DuvoLabel().Nl();
        // Reads the stored fill, because FillAmount returns the drawn one: with 4 segments, 0.5 is
        // drawn as 0.625.
        var fill = _fill ?? 0;
        if ("Fill Amount".DuvoLabel(90).Edit_01(ref fill).Nl()) FillAmount = fill;
        var thickness = Thickness;
        if ("Thickness".DuvoLabel(90).Edit(ref thickness, 0.01f, 0.99f).Nl()) Thickness = thickness;
        var isSegmented = Segmented;
        if ("Segments".DuvoLabel(90).ToggleIcon(ref isSegmented)) Segmented = isSegmented;
        var count = SegmentsCount;
        if (isSegmented && duvo.Edit(ref count, 1, 20)) SegmentsCount = count;
        duvo.Nl();

        "Test Animations:".DuvoLabel().Nl();
        foreach (var percent in new[] { 10, 50, 75, 100 })
        {
            if ($"{percent}%".DuvoLabel().Click()) SetTargetFillAmount(percent / 100f);
        }

        duvo.Nl();
    }
}
