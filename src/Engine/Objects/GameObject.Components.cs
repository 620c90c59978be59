using System.Runtime.InteropServices;

namespace Engine.Objects;

public sealed partial class GameObject
{
    private readonly List<Component> _components = [];

    /// <summary>An initialiser adds to the components that are already there.</summary>
    public IReadOnlyList<Component> Components
    {
        get => _components;
        init
        {
            foreach (var component in value) Add(component);
        }
    }

    public GameObject Add(Component component)
    {
        _components.Add(component);
        component.AttachTo(this);
        if (component is ILayoutContent) InvalidateLayout();
        if (!IsActiveInHierarchy) return this;
        Scene!.Invalidate();
        component.FollowOwner();
        return this;
    }

    /// <summary>The same as <see cref="Components"/>, for code that visits all objects in each frame.</summary>
    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(_components);

    /// <summary>The first component of that class or interface, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found) return found;
        }

        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add(new T()).Get<T>()!;

    /// <summary>Looks on this object first.</summary>
    public T? GetInParents<T>() where T : class => Get<T>() ?? Parent?.GetInParents<T>();

    /// <summary>Looks on this object first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in _children)
        {
            if ((includeInactive || child.Active) && child.GetInChildren<T>(includeInactive) is { } found) return found;
        }

        return null;
    }

    /// <summary>All components of that type on this object and its descendants, parents before children.</summary>
    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    public void Collect<T>(List<T> into, bool includeInactive) where T : class
    {
        foreach (var component in _components)
        {
            if (component is T match) into.Add(match);
        }

        foreach (var child in _children)
        {
            if (includeInactive || child.Active) child.Collect(into, includeInactive);
        }
    }

    internal void Remove(Component component)
    {
        _components.Remove(component);
        InvalidateLayout();
        Scene?.Invalidate();
    }
}
