using System.Runtime.InteropServices;

namespace Engine.Objects;

/// <summary>
/// A named rectangle in the hierarchy, with components. They run only while the object is a descendant of a world's root.
/// </summary>
public sealed partial class GameObject(string name = "") : IDestroyable
{
    private readonly List<GameObject> _children = [];
    private bool _isRoot;

    public string Name { get; set; } = name;

    public GameObject? Parent { get; private set; }

    /// <summary>In drawing order. An initialiser adds to the existing children; a component in it stands for its object.</summary>
    public IReadOnlyList<GameObject> Children
    {
        get => _children;
        init
        {
            foreach (var child in value) AddChild(child);
        }
    }

    /// <summary>The same as <see cref="Children"/>, for code that visits all objects in each frame.</summary>
    internal ReadOnlySpan<GameObject> ChildSpan => CollectionsMarshal.AsSpan(_children);

    /// <summary>Whether the object itself is switched on. <see cref="IsActiveInHierarchy"/> includes its ancestors.</summary>
    public bool Active
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Parent?.InvalidateLayout();
            RefreshActivity();
        }
    } = true;

    public bool IsActiveInHierarchy { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary><see cref="Destroy"/> was called, and the object will be removed at the end of the frame.</summary>
    public bool IsDestroyPending { get; private set; }

    /// <summary>
    /// What a click on its controls is about, such as the item that a list's cell shows. When that changes, the pointer ignores a press
    /// that was meant for the previous one.
    /// </summary>
    public object? StandsFor
    {
        get;
        set
        {
            if (Equals(field, value)) return;
            var isReplaced = field is not null && IsActiveInHierarchy;
            field = value;
            World.Local<PointerDispatcher>().NoteChange(this, isReplaced);
        }
    }

    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { _children: var siblings }) return;
            var index = Math.Clamp(value, 0, siblings.Count - 1);
            if (siblings[index] == this) return;
            siblings.Remove(this);
            siblings.Insert(index, this);
            Parent.InvalidateLayout();
            Scene?.Invalidate();
        }
    }

    /// <summary>The names from the top down, joined by slashes.</summary>
    public string Path => Parent is null or { _isRoot: true } ? Name : $"{Parent.Path}/{Name}";

    internal Scene? Scene { get; private set; }

    internal static GameObject CreateRoot(World world) => new("World") { _isRoot = true, IsActiveInHierarchy = true, Scene = world.Scene };

    public GameObject AddChild(GameObject child)
    {
        child.SetParent(this);
        return child;
    }

    /// <summary>Adds the component's own object as the last child.</summary>
    public T AddChild<T>(T component) where T : Component
    {
        AddChild(component.GameObject);
        return component;
    }

    /// <summary>
    /// Becomes the last child of <paramref name="parent"/>. To keep the place on screen, <see cref="Place"/> is replaced.
    /// </summary>
    public void SetParent(GameObject? parent, bool keepPlaceOnScreen = false)
    {
        if (parent == Parent || IsDestroyed) return;
        if (parent is not null && parent.IsWithin(this)) throw new InvalidOperationException($"{this} cannot be put inside itself.");
        if (keepPlaceOnScreen && parent is not null) KeepPlaceOnScreen(parent);
        Parent?._children.Remove(this);
        Parent?.InvalidateLayout();
        Scene?.Invalidate();
        Parent = parent;
        parent?._children.Add(this);
        _slot = null;
        InvalidateRect();
        InvalidateLayout();
        parent?.InvalidateLayout();
        RefreshActivity();
    }

    public void BringToFront() => SiblingIndex = int.MaxValue;

    public void SendToBack() => SiblingIndex = 0;

    /// <summary>True for the object itself too.</summary>
    public bool IsWithin(GameObject ancestor) => this == ancestor || (Parent?.IsWithin(ancestor) ?? false);

    /// <summary>Everything below this object, in drawing order.</summary>
    public IEnumerable<GameObject> Descendants() => _children.SelectMany(child => child.Descendants().Prepend(child));

    /// <summary>Removes the object and all below it at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyPending || IsDestroyed) return;
        IsDestroyPending = true;
        (Scene ?? World.Current.Scene).DestroyLater(this);
    }

    public void DestroyChildren()
    {
        foreach (var child in _children) child.Destroy();
    }

    public override string ToString() => Path;

    internal void DestroyNow()
    {
        if (IsDestroyed) return;
        SetParent(null);
        MarkDestroyed();
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in _components.ToArray()) component.End();
        foreach (var child in _children.ToArray()) child.MarkDestroyed();
    }

    // All flags are set before the first component is notified, so that it finds the whole tree in its new state.
    private void RefreshActivity()
    {
        if (IsActiveInHierarchy == ShouldBeActive) return;
        var scene = (Parent?.Scene ?? Scene)!;
        var changed = scene.ListPool.TryPop(out var pooled) ? pooled : [];
        SetActivity(changed);
        scene.Invalidate();
        foreach (var component in changed) component.FollowOwner();
        changed.Clear();
        scene.ListPool.Push(changed);
    }

    private bool ShouldBeActive => Active && (_isRoot || Parent is { IsActiveInHierarchy: true });

    private void SetActivity(List<Component> changed)
    {
        if (IsActiveInHierarchy == ShouldBeActive) return;
        IsActiveInHierarchy = ShouldBeActive;
        Scene = Parent?.Scene ?? Scene;
        changed.AddRange(_components);
        foreach (var child in _children) child.SetActivity(changed);
    }
}
