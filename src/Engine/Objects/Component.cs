using System.Collections;

namespace Engine.Objects;

/// <summary>
/// A behaviour that is attached to an object. Listed under <c>Components</c>, it is attached to that object. Listed under
/// <c>Children</c>, or asked for its <see cref="GameObject"/> before it has one, it creates its own with <see cref="Layout"/>.
/// </summary>
public abstract class Component : IDestroyable
{
    private GameObject? _owner;
    private Action<GameObject>? _ownerSetUp;
    private List<Routine>? _routines;
    private bool _isBuilding;
    private bool _isCreated;

    public GameObject GameObject => _owner ?? Build();

    /// <summary>Whether <see cref="GameObject"/> exists yet; setters that redraw can wait for it.</summary>
    public bool HasOwner => _owner is not null;

    public string Name
    {
        get => GameObject.Name;
        set => WithOwner(owner => owner.Name = value);
    }

    public Place Place
    {
        get => GameObject.Place;
        set
        {
            if (_owner is null) SetUpOwner(value, static (owner, place) => owner.Place = place);
            else _owner.Place = value;
        }
    }

    /// <summary>The <see cref="GameObject.Active"/> of the object.</summary>
    public bool Active
    {
        get => GameObject.Active;
        set
        {
            if (_owner is null) SetUpOwner(value, static (owner, active) => owner.Active = active);
            else _owner.Active = value;
        }
    }

    /// <summary>Attaches further components to the same object.</summary>
    public IReadOnlyList<Component> Components
    {
        init => WithOwner(owner => value.ToList().ForEach(component => owner.Add(component)));
    }

    /// <summary>Adds children to the object, or to the <see cref="Body"/> that a subclass names.</summary>
    public IReadOnlyList<GameObject> Children
    {
        init => WithOwner(_ => value.ToList().ForEach(child => Body.AddChild(child)));
    }

    /// <summary>A disabled component gets no updates, but still receives clicks.</summary>
    public bool Enabled
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (_owner is { IsActiveInHierarchy: true }) FollowOwner();
        }
    } = true;

    /// <summary>Whether it is enabled and its object is active in the hierarchy.</summary>
    public bool IsRunning { get; private set; }

    public bool IsDestroyed { get; private set; }

    internal bool IsStarted { get; set; }

    /// <summary>The object that <see cref="Children"/> are added to. A frame returns the object of its content area.</summary>
    protected virtual GameObject Body => GameObject;

    public static implicit operator GameObject(Component component) => component.GameObject;

    /// <summary>Runs the first step at once. The routine ends when the object is switched off or destroyed.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        var routine = Routine.Create(steps, this);
        _routines ??= [];
        _routines.RemoveAll(static old => old.IsDone);
        _routines.Add(routine);
        return routine.Begin();
    }

    public void StopRoutines()
    {
        if (_routines is not { } routines) return;
        _routines = null;
        foreach (var routine in routines) routine.Stop();
    }

    /// <summary>Removes this component, but not its object, at the end of the frame.</summary>
    public void Remove() => World.Current.Scene.DestroyLater(this);

    public override string ToString() => _owner is null ? GetType().Name : $"{GetType().Name} on {_owner}";

    /// <summary>Creates the object, with its children, for a component that was given none. The component is then attached to it.</summary>
    protected virtual GameObject Layout() => new(GetType().Name);

    /// <summary>Called when the component is attached to its object, which may not be in the world yet.</summary>
    protected virtual void OnAttached() { }

    /// <summary>Called once, when the object first becomes active in the hierarchy.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Called once, before the first update.</summary>
    protected internal virtual void OnStarted() { }

    protected internal virtual void Update() { }

    /// <summary>Called for every <see cref="Time.FixedDeltaTime"/> of scaled time.</summary>
    protected internal virtual void FixedUpdate() { }

    protected internal virtual void LateUpdate() { }

    /// <summary>Called by the layout pass when the object's size has changed.</summary>
    protected internal virtual void OnResized() { }

    protected virtual void OnDisabled() { }

    /// <summary>Called also for a component that was never active.</summary>
    protected virtual void OnDestroyed() { }

    protected internal virtual void OnFocus(bool hasFocus) { }

    protected internal virtual void OnPause(bool isPaused) { }

    protected internal virtual void OnQuit() { }

    internal void AttachTo(GameObject owner)
    {
        if (_owner is not null) throw new InvalidOperationException($"{this} already has an object; list it under Children.");
        _owner = owner;
        _ownerSetUp?.Invoke(owner);
        _ownerSetUp = null;
        OnAttached();
    }

    // OnCreated and OnEnabled may change the active state again, so each step reads the current one.
    internal void FollowOwner()
    {
        if (IsDestroyed) return;
        if (!_isCreated && GameObject.IsActiveInHierarchy)
        {
            _isCreated = true;
            Log.Guard(this, static self => self.OnCreated(), this);
        }

        if (!GameObject.IsActiveInHierarchy) StopRoutines();
        SetRunning(Enabled && GameObject.IsActiveInHierarchy);
    }

    internal void End()
    {
        if (IsDestroyed) return;
        SetRunning(false);
        IsDestroyed = true;
        StopRoutines();
        Log.Guard(this, static self => self.OnDestroyed(), this);
    }

    private void SetRunning(bool isRunning)
    {
        if (IsRunning == isRunning) return;
        IsRunning = isRunning;
        Log.Guard(this, isRunning ? static self => self.OnEnabled() : static self => self.OnDisabled(), this);
    }

    private GameObject Build()
    {
        if (_isBuilding) throw new InvalidOperationException($"{this} asked for its object inside Layout; do that in OnAttached.");
        _isBuilding = true;
        return Layout().Add(this);
    }

    private void WithOwner(Action<GameObject> setUp)
    {
        if (_owner is null) _ownerSetUp += setUp;
        else setUp(_owner);
    }

    // Not inlined into the setters, so that they allocate no closure once the object exists.
    private void SetUpOwner<T>(T value, Action<GameObject, T> set) => _ownerSetUp += owner => set(owner, value);
}
