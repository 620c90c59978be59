/*
 * Accumulates a parallax offset from the pointer's distance to the screen centre and publishes it
 * in each enabled frame.
 */
namespace Tarnwick.SpecialEffects;

/// <summary>A parallax offset that drifts back to the centre. The pointer moves it, because a desktop has no gyroscope.</summary>
public sealed partial class GyroscopeParallaxManager() : KeywordedInput("tw_USE_PARALLAX")
{
    private const float LongestStep = 0.01f;
    private const float ReturnStrength = 50;

    private readonly ShaderProperty.VectorValue _parallaxOffset = new("tw_ParallaxOffset");

    public float Sensitivity { get; set; } = 0.1f;

    public float CentralizeSpeed { get; set; } = 1;

    public Vector2 AccumulatedOffset { get; private set; }

    protected override void Refresh()
    {
        // Limits the step after a slow frame, so the offset cannot jump.
        var seconds = MathF.Min(Time.DeltaTime, LongestStep);
        var tilt = (Pointer.Position - Screen.CanvasSize / 2) / Screen.CanvasSize.Y;
        AccumulatedOffset += tilt * Sensitivity * seconds;
        // The pull grows with the squared length: a 0.01 second step at speed 1 removes 0.5% of an
        // offset of 0.1, but 50% of an offset of 1. The clamp keeps the factor from going
        // negative, which would flip the offset across the centre.
        AccumulatedOffset *= 1 - Mathf.Clamp01(seconds * ReturnStrength * AccumulatedOffset.LengthSquared() * CentralizeSpeed);
        _parallaxOffset.GlobalValue = AccumulatedOffset.ToVector4();
    }
}
