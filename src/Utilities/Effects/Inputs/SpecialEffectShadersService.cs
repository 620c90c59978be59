/*
 * Owns the shared shader inputs and drives them from its own lifecycle. AfterEnable publishes the
 * state that is not refreshed in each frame, and LateUpdate then steps the clock, parallax and
 * pointer.
 */
namespace Tarnwick.SpecialEffects;

/// <summary>Updates the inputs that all effect shaders share: a clock, random seeds, parallax, the pointer and noise.</summary>
public sealed partial class SpecialEffectShadersService : Singleton.BehaniourBase
{
    public EffectsRandomSessionSeedManager RandomSeed { get; } = new();

    public EffectsTimeManager EffectsTime { get; } = new();

    public GyroscopeParallaxManager GyroscopeParallax { get; } = new();

    public EffectsMousePositionManager MousePosition { get; } = new();

    public NoiseTextureManager NoiseTexture { get; } = new();

    public void OnViewChange() => EffectsTime.OnViewChange();

    protected override void AfterEnable()
    {
        RandomSeed.Regenerate();
        // The initial value of Enabled does not run its setter, so the keywords have to be applied
        // here.
        GyroscopeParallax.ApplyKeyword();
        MousePosition.ApplyKeyword();
        NoiseTexture.UpdateShaderGlobal();
    }

    protected override void LateUpdate()
    {
        EffectsTime.Step();
        GyroscopeParallax.Step();
        MousePosition.Step();
    }

    /// <summary>
    /// The argument is ignored, so the clock restarts on pausing and on resuming alike.
    /// </summary>
    protected override void OnPause(bool isPaused) => EffectsTime.Restart();
}
