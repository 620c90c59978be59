namespace Game.Ui.Views;

/// <summary>
/// The base of the game's UI components. Its <c>[Inject]</c> properties are set in the constructor, so its layout can use them.
/// Clicks, subscriptions and tokens created with its methods end when it is cleared or destroyed.
/// </summary>
public abstract class GameBehaviour : ReactiveBehavior
{
    private readonly BindingAudit? _audit = BindingAudit.CreateIfOn();

    protected GameBehaviour() => BootstrapInstaller.InjectBehaviour(this);

    public bool Initialized { get; private set; }

    [Inject] protected IViewService ViewService { get; private set; } = null!;

    /// <summary>The first call creates and activates the component's object; later calls do nothing.</summary>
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

    /// <param name="button">A button, or a component with a button on or below its object.</param>
    /// <param name="action">Runs on every click.</param>
    /// <param name="collector">Ends the binding when it is cleared; by default <see cref="ReactiveBehavior.Collector"/>.</param>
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

    /// <summary>A reactive property emits its current value immediately, any other source only later values.</summary>
    public void Subscribe<T>(Observable<T>? source, Action<T> action) => Bind(source, skip: 0, action);

    public void Subscribe<T>(ReadOnlyReactiveProperty<T>? source, Action<T> action, bool andInvoke) =>
        Bind(source, andInvoke ? 0 : 1, action);

    public void Subscribe<T>(Observable<T>? source, Action? action, bool andInvoke)
    {
        if (source is ReadOnlyReactiveProperty<T> property) Subscribe(property, _ => action?.Invoke(), andInvoke);
        else if (Bind(source, skip: 0, _ => action?.Invoke()) && andInvoke) Log.Guard(action, this);
    }

    /// <summary>Creates a collector that can be cleared separately, and is disposed when this component is cleared.</summary>
    public void BindNestedCollector(out CompositeDisposable otherCollector)
    {
        otherCollector = [];
        Collector.Add(otherCollector);
    }

    public DelayToken CreateDelayToken(string? reason = null)
    {
        var token = new DelayToken(string.IsNullOrEmpty(reason) ? GetType().Name : reason);
        Collector.Add(token);
        return token;
    }

    /// <summary>Delays queued popups until the token is disposed or this component is cleared, as a window is when it closes.</summary>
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
