namespace Game.App.Helpers;

/// <summary>Lets any object answer the pointer with plain actions.</summary>
public sealed class EventTrigger : Component, IPointerDownHandler, IClickHandler, IPointerUpHandler
{
    private Action? _onDown, _onClick, _onUp;

    /// <summary>Replaces all three actions.</summary>
    public void SetPointerListeners(Action? onDown = null, Action? onClick = null, Action? onUp = null) =>
        (_onDown, _onClick, _onUp) = (onDown, onClick, onUp);

    public void OnPointerDown(PointerEvent pointer) => _onDown?.Invoke();

    public void OnClick(PointerEvent pointer) => _onClick?.Invoke();

    public void OnPointerUp(PointerEvent pointer) => _onUp?.Invoke();
}
