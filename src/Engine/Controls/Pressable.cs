namespace Engine.Controls;

/// <summary>What the look of a control has to show.</summary>
public enum PressState { Normal, Hovered, Pressed, Disabled }

/// <summary>What buttons and toggles share: their whole rectangle can be pressed, and their look follows <see cref="State"/>.</summary>
public abstract class Pressable : Component, IPointerTarget, IPointerDownHandler, IPointerUpHandler, IClickHandler, IHoverHandler
{
    private bool _isPressed, _isHovered;

    /// <summary>A click while <see cref="Interactable"/> is off.</summary>
    public event Action? Refused;

    public bool Interactable { get; set => Change(ref field, value); } = true;

    /// <summary>Interactable itself, and in no group that is not.</summary>
    public bool IsUsable => Interactable && Group.Allows(GameObject);

    public PressState State =>
        !Interactable ? PressState.Disabled
        : !_isHovered ? PressState.Normal
        : _isPressed ? PressState.Pressed
        : PressState.Hovered;

    public virtual bool Catches(Vector2 localPoint) => GameObject.Rect.Contains(localPoint);

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        Change(ref _isPressed, IsUsable);
        Change(ref _isHovered, Group.Allows(GameObject));
    }

    public virtual void OnPointerUp(PointerEvent pointer) => Change(ref _isPressed, false);

    public virtual void OnHover(bool isOver) => Change(ref _isHovered, isOver && Group.Allows(GameObject));

    public virtual void OnClick(PointerEvent pointer)
    {
        if (IsUsable) Activate();
        else if (Group.Allows(GameObject)) Refused?.Invoke();
    }

    protected abstract void Activate();

    protected virtual void OnStateChanged() { }

    protected override void OnDisabled()
    {
        Change(ref _isPressed, false);
        Change(ref _isHovered, false);
    }

    private void Change(ref bool flag, bool value)
    {
        var before = State;
        flag = value;
        if (State != before && HasOwner) OnStateChanged();
    }
}
