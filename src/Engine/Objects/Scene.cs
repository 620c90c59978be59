using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Objects;

/// <summary>Calls the update methods of one world's components, parents before children.</summary>
internal sealed class Scene
{
    private static readonly ConcurrentDictionary<Type, (bool Update, bool Fixed, bool Late)> Overrides = new();

    private readonly List<Component> _active = [];
    private readonly List<Component> _updated = [];
    private readonly List<Component> _fixedUpdated = [];
    private readonly List<Component> _lateUpdated = [];
    private readonly List<Component> _unstarted = [];
    private readonly List<IDestroyable> _toDestroy = [];
    private bool _isListed;

    /// <summary>Reused lists, so that switching an object on or off allocates nothing. Several are in use while the changes nest.</summary>
    public Stack<List<Component>> ListPool { get; } = new();

    public void Invalidate() => _isListed = false;

    public void DestroyLater(IDestroyable target) => _toDestroy.Add(target);

    public void Update(GameObject root, FrameTime time)
    {
        Prepare(root);
        while (time.TakeFixedStep()) Call(_fixedUpdated, static component => component.FixedUpdate());
        Call(_updated, static component => component.Update());
    }

    public void LateUpdate(GameObject root)
    {
        Prepare(root);
        Call(_lateUpdated, static component => component.LateUpdate());
    }

    public void Broadcast(GameObject root, Action<Component> hook)
    {
        foreach (var component in root.GetAllInChildren<Component>()) Log.Guard(component, hook, component);
    }

    public void RemoveDestroyed()
    {
        for (var i = 0; i < _toDestroy.Count; i++)
        {
            if (_toDestroy[i] is GameObject target) target.DestroyNow();
            if (_toDestroy[i] is not Component component) continue;
            component.End();
            component.GameObject.Remove(component);
        }

        _toDestroy.Clear();
    }

    private static void Call(List<Component> components, Action<Component> hook)
    {
        foreach (var component in components)
        {
            if (component is { IsRunning: true, IsStarted: true }) Log.Guard(component, hook, component);
        }
    }

    private static (bool, bool, bool) FindOverrides(Type type)
    {
        bool Has(string hook) =>
            type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)?.DeclaringType != typeof(Component);

        return (Has(nameof(Component.Update)), Has(nameof(Component.FixedUpdate)), Has(nameof(Component.LateUpdate)));
    }

    private void Prepare(GameObject root)
    {
        if (!_isListed) ListComponents(root);
        foreach (var component in _unstarted)
        {
            if (!component.IsRunning) continue;
            component.IsStarted = true;
            Log.Guard(component, static starting => starting.OnStarted(), component);
        }

        _unstarted.RemoveAll(static component => component.IsStarted);
    }

    private void ListComponents(GameObject root)
    {
        _isListed = true;
        _active.Clear();
        _updated.Clear();
        _fixedUpdated.Clear();
        _lateUpdated.Clear();
        _unstarted.Clear();
        root.Collect(_active, includeInactive: false);
        foreach (var component in _active)
        {
            var overrides = Overrides.GetOrAdd(component.GetType(), static type => FindOverrides(type));
            if (overrides.Update) _updated.Add(component);
            if (overrides.Fixed) _fixedUpdated.Add(component);
            if (overrides.Late) _lateUpdated.Add(component);
            if (!component.IsStarted) _unstarted.Add(component);
        }
    }
}
