/*
 * Finds the ScrollView on its own object and tracks whether it is being dragged. Derived classes
 * check IsSetUp before they use the view or its content.
 */
namespace Game.Ui.Scrolling;

/// <summary>Added to the object of a scroll view to receive its drag events.</summary>
public partial class ScrollRectangleEventHandler : Component, IDragHandler
{
    public bool IsDragging { get; private set; }

    public virtual bool IsSetUp => HasOwner && ScrollRect?.Content is not null;

    /// <summary>
    /// A null result is not stored, so the search is repeated until a view is found.
    /// </summary>
    protected ScrollView? ScrollRect => field ??= HasOwner ? GameObject.Get<ScrollView>() : null;

    public void TryResetInertia() => ScrollRect?.StopMoving();

    public virtual void OnPotentialDrag(PointerEvent pointer) { }

    public virtual void OnDragStart(PointerEvent pointer) => IsDragging = true;

    public virtual void OnDrag(PointerEvent pointer) { }

    public virtual void OnDragEnd(PointerEvent pointer) => IsDragging = false;
}
