/*
 * Advances a shared clock once per frame and publishes it as a shader global, restarting it before
 * the number grows large.
 */
namespace Tarnwick.SpecialEffects;

/// <summary>A slow clock for shaders. It restarts when the view changes, because shaders lose precision with large numbers.</summary>
public sealed partial class EffectsTimeManager
{
    private const float ResetValue = 30;
    private const double TimeScale = 0.1;

    private readonly ShaderProperty.FloatValue _shaderTime = new("_Effect_Time");
    private readonly Gate.Frame _frameGate = new();

    public bool Enabled { get; set; } = true;

    private static ref double EffectTime => ref World.Local<SharedClock>().Value;

    public void OnViewChange()
    {
        // Restarts only above 15, which is about 150 seconds at a TimeScale of 0.1; without view
        // changes, Step restarts it after about 300.
        if (EffectTime > ResetValue / 2) Restart();
    }

    internal void Restart() => EffectTime = 0;

    internal void Step()
    {
        if (!Enabled || !_frameGate.TryEnter()) return;

        EffectTime += Time.DeltaTime * TimeScale;
        // Checked before publishing, so shaders get no value above ResetValue from here.
        if (EffectTime > ResetValue) Restart();
        _shaderTime.GlobalValue = (float)EffectTime;
    }

    private sealed class SharedClock
    {
        public double Value;
    }
}
