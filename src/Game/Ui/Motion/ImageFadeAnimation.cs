namespace Game.Ui.Motion;

/// <summary>Pulses the alpha of the graphic on its object for ever, out of step with others.</summary>
public sealed class ImageFadeAnimation(float targetFade = 0) : Component
{
    private Tween? _pulse;

    public float Duration { get; init; } = 1.25f;

    protected override void OnEnabled()
    {
        if (GameObject.Get<Graphic>() is not { } graphic) return;
        var alpha = graphic.Alpha;

        // Put back at the end, or the pulse would grow fainter with every showing.
        _pulse = graphic.FadeTo(targetFade, Duration).Eased(Ease.InSine).Delayed(Rng.Value).Looped().OnKill(() => graphic.Alpha = alpha);
    }

    protected override void OnDisabled() => _pulse?.Kill();
}
