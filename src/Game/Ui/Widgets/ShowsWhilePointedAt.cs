namespace Game.Ui.Widgets;

/// <summary>Fades another object in while the mouse rests on the button of its own object and the condition is true.</summary>
public sealed class ShowsWhilePointedAt(GameObject shown, Func<bool> condition) : Component
{
    private const float SecondsToRest = 0.35f;
    private const float FadeSpeed = 7;

    private readonly Group _group = shown.GetOrAdd<Group>();
    private float _rested;

    protected override void OnEnabled()
    {
        _rested = 0;
        _group.Alpha = 0;
        shown.Active = false;
    }

    protected override void Update()
    {
        var isPointedAt = GameObject.Get<Pressable>() is { State: PressState.Hovered } && condition();
        _rested = isPointedAt ? _rested + Time.UnscaledDeltaTime : 0;
        var alpha = _rested > SecondsToRest ? 1 : 0;
        if (_group.Alpha != alpha) Screen.RequestDraw();
        _group.Alpha = Mathf.MoveTowards(_group.Alpha, alpha, FadeSpeed * Time.UnscaledDeltaTime);
        shown.Active = _group.Alpha > 0;
    }
}
