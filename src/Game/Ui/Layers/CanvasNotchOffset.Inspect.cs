/*
 * Draws debug switches for the simulated notch and the safe area, and reports a component that has
 * no owner.
 */
namespace Game.Ui.Layers;

public sealed partial class CanvasNotchOffset : IDUVO, INeedAttention
{
    string? INeedAttention.NeedAttention() => HasOwner ? null : "Panel not assigned";

    void IDUVO.Inspect()
    {
        var isSimulated = DebugOffset;
        if ("Debug Offset".DuvoLabel().ToggleIcon(ref isSimulated).Nl()) DebugOffset = isSimulated;
        $"Panel: {Name}".DuvoLabel().Nl();
        if (_unfitted.OffsetMin != -_unfitted.OffsetMax) "Anchored Position should be zero".DuvoLabel().WriteWarning();
        var usesSafeArea = UseSafeArea;
        if ("Use Safe Area".DuvoLabel().ToggleIcon(ref usesSafeArea).Nl()) UseSafeArea = usesSafeArea;
        // Forgets the last fit, so the next Update applies the place again even if nothing
        // changed.
        if ("Refresh".DuvoLabel().Click().Nl()) _fittedTo = null;
    }
}
