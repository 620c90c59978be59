namespace Engine.Controls;

/// <summary>Something to click. It has no look of its own.</summary>
public class Button : Pressable
{
    /// <summary>An object of its own, so that it can be taken out, replaced, invoked and put back.</summary>
    public ClickEvent Clicked { get; set; } = new();

    /// <summary>While it is set it gets the clicks, whoever listens to <see cref="Clicked"/> now or later.</summary>
    public Action? Diversion { get; set; }

    protected override void Activate() => (Diversion ?? Clicked.Invoke)();
}

/// <summary>The listeners of a button. One that fails is logged, and the others still run.</summary>
public sealed class ClickEvent
{
    private Action? _listeners;

    public int Count => _listeners?.GetInvocationList().Length ?? 0;

    /// <summary>Disposing the answer removes the listener.</summary>
    public IDisposable Add(Action listener)
    {
        _listeners += listener;
        return R3.Disposable.Create(() => Remove(listener));
    }

    public void Remove(Action listener) => _listeners -= listener;

    public void Clear() => _listeners = null;

    public void Invoke()
    {
        foreach (var listener in Delegate.EnumerateInvocationList(_listeners)) Log.Guard(listener, listener.Target);
    }
}
