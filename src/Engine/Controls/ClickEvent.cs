namespace Engine.Controls;

/// <summary>The listeners of a button. An exception in one is logged, and the others still run.</summary>
public sealed class ClickEvent
{
    private Action? _listeners;

    public int Count => _listeners?.GetInvocationList().Length ?? 0;

    /// <returns>Dispose it to remove the listener.</returns>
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
