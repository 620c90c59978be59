namespace Game.App.Routines;

/// <summary>Waiting with a way out.</summary>
public static class TaskExtensions
{
    /// <summary>Waits for the task's end or the cancellation; a failure of the task is not passed on.</summary>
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

    /// <summary>Cancels whatever runs on the old source and gives the token of a new one.</summary>
    public static CancellationToken RefreshToken(ref CancellationTokenSource? source)
    {
        source?.Cancel();
        source?.Dispose();
        source = new CancellationTokenSource();
        return source.Token;
    }
}
