namespace Tarnwick.SpecialEffects;

/// <summary>Passes shaders the position of the last press, and a strength that rises during the press and falls after it.</summary>
public sealed partial class EffectsMousePositionManager() : KeywordedInput("_twBw_FEED_MOUSE_POSITION")
{
    internal const string PositionValue = "_twBw_MousePosition";

    private const float FullyShownStrength = 0.99f;

    private readonly ShaderProperty.VectorValue _mousePosition = new(PositionValue);
    private readonly ShaderProperty.VectorValue _mouseDynamics = new("_twBw_MouseDynamics");
    private float _released;
    private float _strength = 0.1f;
    private bool _downClickFullyShown = true;
    private Vector2 _downPosition;

    /// <summary>The vector for shaders: the point as fractions of the screen, the strength and the screen's aspect ratio.</summary>
    internal static Vector4 Pack(Vector2 canvasPoint, float strength) =>
        (canvasPoint / Screen.CanvasSize).ToVector4(strength, Screen.CanvasSize.X / Screen.CanvasSize.Y);

    protected override void Refresh()
    {
        var isPressed = Pointer.WasDown;
        if (!isPressed && _strength <= 0) return;

        if (Pointer.WentDown) _downClickFullyShown = false;
        if (isPressed) _downPosition = Pointer.Position;

        var (target, speed) = StrengthTarget(isPressed);
        _strength = LerpUtils.LerpBySpeed(_strength, target, speed, unscaledTime: true);
        _released = LerpUtils.LerpBySpeed(_released, isPressed ? 0 : 1, isPressed ? 4 : 3 - 3 * _released, unscaledTime: true);
        _downClickFullyShown |= _strength > FullyShownStrength;

        _mousePosition.GlobalValue = Pack(_downPosition, _strength);
        _mouseDynamics.GlobalValue = new Vector4(_released, 0, 0, 0);
    }

    // However short a press was, the strength first rises to its maximum and only then falls.
    private (float Target, float Speed) StrengthTarget(bool isPressed) => (_downClickFullyShown, isPressed) switch
    {
        (false, true) => (0.9f, 2),
        (false, false) => (1, 2.5f),
        (true, true) => (0, 2),
        (true, false) => (0, 0.75f),
    };
}
