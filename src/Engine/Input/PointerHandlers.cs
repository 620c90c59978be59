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

/// <summary>The pointer went down on the object.</summary>
public interface IPointerDownHandler { void OnPointerDown(PointerEvent pointer); }

/// <summary>The press that began on the object has ended, wherever the pointer is now, or a list has taken it over.</summary>
public interface IPointerUpHandler { void OnPointerUp(PointerEvent pointer); }

/// <summary>The pressed pointer has moved off the object, or was released: like a finger, it then leaves.</summary>
public interface IPointerExitHandler { void OnPointerExit(PointerEvent pointer); }

/// <summary>The pointer went down and up on the object. Its handler hears this even while switched off.</summary>
public interface IClickHandler { void OnClick(PointerEvent pointer); }

/// <summary>The mouse rests on the object. For looks only.</summary>
public interface IHoverHandler { void OnHover(bool isOver); }

/// <summary>Notches of the wheel; positive away from the user.</summary>
public interface IWheelHandler { void OnWheel(float notches); }

/// <summary>Follows a press that began on the object, once that has moved far enough to be no click.</summary>
public interface IDragHandler
{
    /// <summary>A press that may become a drag.</summary>
    void OnPotentialDrag(PointerEvent pointer) { }

    void OnDragStart(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);

    void OnDragEnd(PointerEvent pointer) { }
}
