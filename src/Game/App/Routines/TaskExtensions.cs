namespace Game.App.Routines;

/// <summary>Awaits tasks with cancellation.</summary>
public static class TaskExtensions
{
    /// <summary>Waits until the task ends or is cancelled; does not rethrow an exception of the task.</summary>
    public static async Task WaitOrCancel(this Task task, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        await Task.WhenAny(task, token.WhenCanceled());
        token.ThrowIfCancellationRequested();
    }

    public static async Task<T> WaitOrCancel<T>(this Task<T> task, CancellationToken token)
    {
        await ((Task)task).WaitOrCancel(token);
        return await task;
    }

    public static Task<bool> WhenCanceled(this CancellationToken token)
    {
        var canceled = new TaskCompletionSource<bool>();
        token.Register(() => canceled.TrySetResult(true));
        return canceled.Task;
    }

    /// <summary>Cancels the old source, replaces it by a new one and returns the new token.</summary>
    public static CancellationToken RefreshToken(ref CancellationTokenSource? source)
    {
        source?.Cancel();
        source?.Dispose();
        source = new CancellationTokenSource();
        return source.Token;
    }
}
