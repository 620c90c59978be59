namespace Game.Ui.Alerts;

/// <summary>Makes its object swell and shrink for as long as it is shown.</summary>
public sealed class AlertAnimation(float scaleFactor = 1.1f) : Component
{
    private Tween? _pulse;

    protected override void OnEnabled()
    {
        GameObject.Scale = Vector2.One;
        _pulse = GameObject.ScaleTo(scaleFactor, 0.5f).Eased(Ease.InSine).Looped();
    }

    protected override void OnDisabled() => _pulse?.Kill();
}
