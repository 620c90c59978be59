namespace Engine.Input;

/// <summary>What the pointer did, in canvas units.</summary>
/// <param name="Target">The topmost object under the pointer.</param>
/// <param name="IsDragging">On a release: it ends a drag.</param>
public readonly record struct PointerEvent(Vector2 Position, Vector2 PressPosition, Vector2 Delta, GameObject? Target, bool IsDragging);

/// <summary>Makes its object something that the pointer can hit.</summary>
public interface IPointerTarget { bool Catches(Vector2 localPoint); }

/// <summary>Keeps the pointer from its object and all below it where it answers false, as a mask does.</summary>
public interface IPointerFilter { bool Lets(Vector2 localPoint); }

// An event goes to the nearest object, from the one that was hit upwards, that handles it; there every handler gets it.
public interface IPointerDownHandler { void OnPointerDown(PointerEvent pointer); }

public interface IPointerUpHandler { void OnPointerUp(PointerEvent pointer); }

/// <summary>The pressed pointer has moved off the object, or was released: like a finger, it then leaves.</summary>
public interface IPointerExitHandler { void OnPointerExit(PointerEvent pointer); }

public interface IClickHandler { void OnClick(PointerEvent pointer); }

/// <summary>The mouse rests on the object. For looks only.</summary>
public interface IHoverHandler { void OnHover(bool isOver); }

/// <summary>Notches of the wheel; positive away from the user.</summary>
public interface IWheelHandler { void OnWheel(float notches); }

public interface IDragHandler
{
    /// <summary>A press that may become a drag.</summary>
    void OnPotentialDrag(PointerEvent pointer) { }

    void OnDragStart(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);

    void OnDragEnd(PointerEvent pointer) { }
}
