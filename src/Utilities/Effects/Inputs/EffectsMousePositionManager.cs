namespace Tarnwick.SpecialEffects;

/// <summary>Where the pointer was last pressed, and a strength that swells with the press and ebbs after it.</summary>
public sealed class EffectsMousePositionManager() : KeywordedInput("_twBw_FEED_MOUSE_POSITION")
{
    internal const string PositionValue = "_twBw_MousePosition";

    private const float FullyShownStrength = 0.99f;

    private readonly ShaderProperty.VectorValue _mousePosition = new(PositionValue);
    private readonly ShaderProperty.VectorValue _mouseDynamics = new("_twBw_MouseDynamics");
    private float _released;
    private float _strength = 0.1f;
    private bool _downClickFullyShown = true;
    private Vector2 _downPosition;

    /// <summary>A point as shaders get it: shares of the screen, the strength and the screen's aspect.</summary>
    internal static Vector4 Pack(Vector2 canvasPoint, float strength) =>
        (canvasPoint / Screen.CanvasSize).ToVector4(strength, Screen.CanvasSize.X / Screen.CanvasSize.Y);

    protected override void Refresh()
    {
        // The tap of a touchpad can go down and up within one frame.
        var isPressed = Pointer.IsDown || Pointer.WentDown;
        if (!isPressed && _strength <= 0) return;

        if (Pointer.WentDown) _downClickFullyShown = false;
        if (isPressed) _downPosition = Pointer.Position;

        var (target, speed) = Heading(isPressed);
        _strength = LerpUtils.LerpBySpeed(_strength, target, speed, unscaledTime: true);
        _released = LerpUtils.LerpBySpeed(_released, isPressed ? 0 : 1, isPressed ? 4 : 3 - 3 * _released, unscaledTime: true);
        _downClickFullyShown |= _strength > FullyShownStrength;

        _mousePosition.GlobalValue = Pack(_downPosition, _strength);
        _mouseDynamics.GlobalValue = new Vector4(_released, 0, 0, 0);
    }

    // A press swells in full, however short it was, and only then ebbs.
    private (float Target, float Speed) Heading(bool isPressed) => (_downClickFullyShown, isPressed) switch
    {
        (false, true) => (0.9f, 2),
        (false, false) => (1, 2.5f),
        (true, true) => (0, 2),
        (true, false) => (0, 0.75f),
    };
}
