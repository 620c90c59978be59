/*
 * Fits the object again when the screen's safe area or the simulation switch differs from the last
 * fit. OnCreated stores the original place and each fit starts from that copy, so insets don't add
 * up.
 */
namespace Game.Ui.Layers;

/// <summary>Keeps its object inside the safe area of the screen, which no notch covers.</summary>
public sealed partial class CanvasNotchOffset : Component
{
    private const float SimulatedNotch = 100;

    private Place _unfitted;
    private (Rect SafeArea, bool DebugOffset)? _fittedTo;

    /// <summary>Simulates a notch at the top and the bottom.</summary>
    public static bool DebugOffset
    {
        get => World.Local<Simulation>().IsOn;
        set => World.Local<Simulation>().IsOn = value;
    }

    public bool UseSafeArea
    {
        get;
        set
        {
            field = value;
            // Null equals no state, so the next Update can't return early and applies the new
            // setting.
            _fittedTo = null;
        }
    }

    protected override void OnCreated() => _unfitted = Place;

    protected override void OnEnabled() => Update();

    protected override void Update()
    {
        var safe = Screen.SafeArea;
        var simulated = DebugOffset;
        if (_fittedTo == (safe, simulated)) return;
        _fittedTo = (safe, simulated);

        var notch = new Vector2(0, SimulatedNotch);
        // The real safe area takes precedence: while UseSafeArea is on, the simulated notch does
        // not change the place.
        Place = UseSafeArea ? _unfitted with { AnchorMin = safe.Min, AnchorMax = safe.Max }
            : simulated ? _unfitted.WithOffsets(_unfitted.OffsetMin + notch, _unfitted.OffsetMax - notch)
            : _unfitted;
    }

    private sealed class Simulation
    {
        public bool IsOn;
    }
}
