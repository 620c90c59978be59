namespace Engine.Input;

/// <summary>A pointer event; positions are in canvas units.</summary>
/// <param name="Target">The topmost object under the pointer.</param>
/// <param name="IsDragging">Whether the press has become a drag, also in the release that ends it.</param>
public readonly record struct PointerEvent(Vector2 Position, Vector2 PressPosition, Vector2 Delta, GameObject? Target, bool IsDragging);

/// <summary>Lets the pointer hit its object.</summary>
public interface IPointerTarget { bool Catches(Vector2 localPoint); }

/// <summary>Where it returns false, the pointer cannot hit its object or any descendant. Masks use it.</summary>
public interface IPointerFilter { bool Allows(Vector2 localPoint); }

// An event goes to the object that was hit or its nearest ancestor with a handler, and there to all of its handlers.

/// <summary>The pointer went down on the object.</summary>
public interface IPointerDownHandler { void OnPointerDown(PointerEvent pointer); }

/// <summary>A press that began on the object has ended, wherever the pointer is now, or has become the drag of a list.</summary>
public interface IPointerUpHandler { void OnPointerUp(PointerEvent pointer); }

/// <summary>The pressed pointer has left the object, or was released.</summary>
public interface IPointerExitHandler { void OnPointerExit(PointerEvent pointer); }

/// <summary>The pointer went down and up on the object. Disabled components are called too.</summary>
public interface IClickHandler { void OnClick(PointerEvent pointer); }

/// <summary>The mouse moves onto or off the object. Only for visual effects.</summary>
public interface IHoverHandler { void OnHover(bool isOver); }

/// <summary>The mouse wheel was turned; notches are positive away from the user.</summary>
public interface IWheelHandler { void OnWheel(float notches); }

/// <summary>Handles drags that begin on the object. A press becomes a drag when it has moved too far for a click.</summary>
public interface IDragHandler
{
    /// <summary>Called at a press, which may become a drag.</summary>
    void OnPotentialDrag(PointerEvent pointer) { }

    void OnDragStart(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);

    void OnDragEnd(PointerEvent pointer) { }
}
