using System.Collections.Concurrent;

namespace Engine;

/// <summary>One running engine, with its objects and its time. The program has one; tests run many in parallel.</summary>
public sealed partial class World : IDisposable
{
    private static readonly AsyncLocal<World?> Ambient = new();

    private readonly ConcurrentDictionary<Type, object> _locals = [];
    private readonly List<IDisposable> _disposableLocals = [];
    private readonly SynchronizationContext? _outerContext = SynchronizationContext.Current;
    private int _mainThread;

    static World() => ReactiveClock.Install();

    public World(WorldOptions? options = null)
    {
        Options = options ?? new WorldOptions();
        Clock = new WallClock(Options.StartTime, Options.TimeZone);
        _lastFrameAt = Clock.UtcNow;
        Journal = new LogJournal(Options.LogFile);
        Enter();
        Root = GameObject.CreateRoot(this);
        Canvas = Root.AddChild(new GameObject("Canvas"));
        Screen.Resize(Options.PixelSize);
    }

    /// <summary>The world that the calling code belongs to, also in tasks that it starts on worker threads.</summary>
    public static World Current => Ambient.Value ?? throw new InvalidOperationException("No world is running here; create a World first.");

    internal static World? CurrentOrNull => Ambient.Value;

    public WorldOptions Options { get; }

    /// <summary>The top of the hierarchy. Components run only on its descendants.</summary>
    public GameObject Root { get; }

    /// <summary>The part of the hierarchy that is laid out, drawn and hit-tested.</summary>
    public GameObject Canvas { get; }

    public bool IsOnMainThread => Environment.CurrentManagedThreadId == _mainThread;

    public bool IsDisposed { get; private set; }

    internal Scene Scene { get; } = new();
    internal FrameTime Time { get; } = new();
    internal WallClock Clock { get; }
    internal LogJournal Journal { get; }
    internal RoutineRunner Routines { get; } = new();
    internal TweenRunner Tweens { get; } = new();
    internal FrameContext Context { get; } = new();
    internal ReactiveClock Reactive { get; } = new();
    internal UnfinishedWork Unfinished { get; } = new();

    /// <summary>The current world's only instance of <typeparamref name="T"/>, for state that would otherwise be static.</summary>
    public static T Local<T>() where T : class, new()
    {
        var world = Current;
        if (world._locals.TryGetValue(typeof(T), out var known)) return (T)known;
        lock (world._locals)
        {
            if (world._locals.TryGetValue(typeof(T), out var found)) return (T)found;
            var created = new T();
            world._locals[typeof(T)] = created;
            if (created is IDisposable disposable) world._disposableLocals.Add(disposable);
            return created;
        }
    }

    /// <summary>Makes this the current world, and the calling thread its main thread.</summary>
    public void Enter()
    {
        if (Ambient.Value != this) Ambient.Value = this;
        _mainThread = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(Context);
    }

    /// <summary>Runs the action on the main thread in the next frame. May be called from any thread.</summary>
    public void Post(Action action) => Context.Post(static state => ((Action)state!)(), action);

    /// <summary>
    /// Logs exceptions of tasks that nobody awaited. The runtime reports them on a thread without a world, so one world subscribes.
    /// </summary>
    internal IDisposable LogUnobservedTasks()
    {
        TaskScheduler.UnobservedTaskException += Report;
        return R3.Disposable.Create(() => TaskScheduler.UnobservedTaskException -= Report);

        void Report(object? sender, UnobservedTaskExceptionEventArgs failure) =>
            Post(() => Log.Exception(failure.Exception.GetBaseException(), "a task that nobody awaited"));
    }

    /// <summary>
    /// Ends the world without calling its components, like a killed process. Call <see cref="Quit"/> first to end in order.
    /// </summary>
    public void Dispose()
    {
        if (IsDisposed) return;
        Enter();
        IsDisposed = true;
        for (var i = _disposableLocals.Count - 1; i >= 0; i--) Log.Guard(_disposableLocals[i].Dispose, _disposableLocals[i]);
        Journal.Dispose();
        SynchronizationContext.SetSynchronizationContext(_outerContext is FrameContext ? null : _outerContext);
        Ambient.Value = null;
    }
}
