namespace Engine.Controls;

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
