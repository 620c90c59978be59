namespace Engine.Platform;

/// <summary>Counts the work that has to be finished before the process may be killed.</summary>
internal sealed class UnfinishedWork
{
    private int _count;

    public void Run(Action work)
    {
        Interlocked.Increment(ref _count);
        try
        {
            work();
        }
        finally
        {
            Interlocked.Decrement(ref _count);
        }
    }

    public void Wait(TimeSpan atMost) => SpinWait.SpinUntil(() => Volatile.Read(ref _count) == 0, atMost);
}
