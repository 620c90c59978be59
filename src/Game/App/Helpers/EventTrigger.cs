namespace Game.App.Helpers;

/// <summary>Calls actions when the pointer presses, clicks or releases an object.</summary>
public sealed class EventTrigger : Component, IPointerDownHandler, IClickHandler, IPointerUpHandler
{
    private Action? _onDown;
    private Action? _onClick;
    private Action? _onUp;

    /// <summary>Replaces all three actions.</summary>
    public void SetPointerListeners(Action? onDown = null, Action? onClick = null, Action? onUp = null)
    {
        _onDown = onDown;
        _onClick = onClick;
        _onUp = onUp;
    }

    public void OnPointerDown(PointerEvent pointer) => _onDown?.Invoke();

    public void OnClick(PointerEvent pointer) => _onClick?.Invoke();

    public void OnPointerUp(PointerEvent pointer) => _onUp?.Invoke();
}
