namespace Game.Ui.Motion;

/// <summary>Pulses the alpha of the graphic on its object. A random delay keeps several pulses from running in step.</summary>
public sealed class ImageFadeAnimation(float targetFade = 0) : Component
{
    private Tween? _pulse;

    public float Duration { get; init; } = 1.25f;

    protected override void OnEnabled()
    {
        if (GameObject.Get<Graphic>() is not { } graphic) return;
        var alpha = graphic.Alpha;

        // OnKill restores the alpha. Otherwise the next pulse would start from a lower one.
        _pulse = graphic.FadeTo(targetFade, Duration).Eased(Ease.InSine).Delayed(Rng.Value).Looped().OnKill(() => graphic.Alpha = alpha);
    }

    protected override void OnDisabled() => _pulse?.Kill();
}
