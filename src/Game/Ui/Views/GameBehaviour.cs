namespace Game.Ui.Views;

/// <summary>
/// The base of the game's UI components. Its <c>[Inject]</c> properties are filled when it is made, so even its layout may use them;
/// clicks, subscriptions and tokens made through it last until it is cleared or destroyed.
/// </summary>
public abstract class GameBehaviour : ReactiveBehavior
{
    private readonly BindingAudit? _audit = BindingAudit.CreateIfOn();

    protected GameBehaviour() => BootstrapInstaller.InjectBehaviour(this);

    public bool Initialized { get; private set; }

    [Inject] protected IViewService ViewService { get; private set; } = null!;

    /// <summary>The first call builds the component's object and switches it on; later calls do nothing.</summary>
    public virtual void Initialize()
    {
        if (Initialized) return;
        Initialized = true;
        GameObject.Active = true;
    }

    public override void ClearCollectors()
    {
        base.ClearCollectors();
        _audit?.Clear();
    }

    /// <summary>Takes a button, or a control that has one on or below its object.</summary>
    public void BindClick(Component? button, Action? action, CompositeDisposable? collector = null)
    {
        if (button.IsMissing() || (button as Button ?? button.GameObject.GetInChildren<Button>(includeInactive: true)) is not { } clickable)
        {
            Log.Error("Button is null");
            return;
        }

        if (collector is null) _audit?.CountClick(clickable);
        (collector ?? Collector).Add(clickable.Clicked.Add(() => action?.Invoke()));
    }

    /// <summary>A property delivers its current value at once, a stream only later ones.</summary>
    public void Subscribe<T>(Observable<T>? source, Action<T> action) => Bind(source, skip: 0, action);

    public void Subscribe<T>(ReadOnlyReactiveProperty<T>? source, Action<T> action, bool andInvoke) =>
        Bind(source, andInvoke ? 0 : 1, action);

    public void Subscribe<T>(Observable<T>? source, Action? action, bool andInvoke)
    {
        if (source is ReadOnlyReactiveProperty<T> property) Subscribe(property, _ => action?.Invoke(), andInvoke);
        else if (Bind(source, skip: 0, _ => action?.Invoke()) && andInvoke) Log.Guard(action, this);
    }

    /// <summary>A collector that can be cleared alone, and ends with this component's.</summary>
    public void BindNestedCollector(out CompositeDisposable otherCollector) => Collector.Add(otherCollector = []);

    public DelayToken CreateDelayToken(string? reason = null)
    {
        var token = new DelayToken(string.IsNullOrEmpty(reason) ? GetType().Name : reason);
        Collector.Add(token);
        return token;
    }

    /// <summary>Queued popups wait until the token is disposed, or this component is cleared: a window, when it closes.</summary>
    protected DelayToken HoldPopups(string? reason = null) => ViewService.AddHardDelayToken(CreateDelayToken(reason));

    protected override void OnCreated() => Initialize();

    private bool Bind<T>(Observable<T>? source, int skip, Action<T> action)
    {
        if (source is null)
        {
            Log.Error("Reactive Property is NULL");
            return false;
        }

        _audit?.CountSubscription(source, this);
        return Log.Guard(() => Collector.Add((skip > 0 ? source.Skip(skip) : source).Subscribe(action)), this);
    }
}
