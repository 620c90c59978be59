namespace Engine.Controls;

/// <summary>The state that a control's look shows.</summary>
public enum PressState { Normal, Hovered, Pressed, Disabled }

/// <summary>The base of buttons and toggles. The whole rectangle can be pressed, and the look follows <see cref="State"/>.</summary>
public abstract class Pressable : Component, IPointerTarget, IPointerDownHandler, IPointerUpHandler, IClickHandler, IHoverHandler
{
    private bool _isPressed, _isHovered;

    /// <summary>Raised by a click while <see cref="Interactable"/> is false.</summary>
    public event Action? ClickedWhileDisabled;

    public bool Interactable { get; set => Change(ref field, value); } = true;

    /// <summary>It also reacts to a press when it has only just come under the pointer. For what moves and has to be caught.</summary>
    public bool TakesEveryPress { get; init; }

    /// <summary>Whether it is interactable, and so is every <see cref="Group"/> above it.</summary>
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
        else if (Group.Allows(GameObject)) ClickedWhileDisabled?.Invoke();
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
