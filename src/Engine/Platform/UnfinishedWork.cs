namespace Engine.Platform;

/// <summary>Counts the work that has to be finished before the process may be killed. Can be used from any thread.</summary>
internal sealed class UnfinishedWork
{
    private int _begun, _ended;

    /// <summary>Changes when work begins or ends.</summary>
    public int Progress => Volatile.Read(ref _begun) + Volatile.Read(ref _ended);

    /// <summary>The work lasts until the result is disposed.</summary>
    public IDisposable Begin()
    {
        Interlocked.Increment(ref _begun);
        return R3.Disposable.Create(() => Interlocked.Increment(ref _ended));
    }

    public void Wait(TimeSpan atMost) => SpinWait.SpinUntil(() => Volatile.Read(ref _ended) == Volatile.Read(ref _begun), atMost);
}
