using System.Collections;
using System.Runtime.CompilerServices;

namespace Engine.Timing;

/// <summary>Lets <c>async</c> code await an <see cref="IWaitable"/>.</summary>
public static class Tasks
{
    public static TaskAwaiter GetAwaiter(this IWaitable waitable) => waitable.AsTask().GetAwaiter();

    /// <summary>Completes in the first frame in which the wait is done. The token is also checked once per frame.</summary>
    public static Task AsTask(this IWaitable waitable, CancellationToken cancellation = default)
    {
        var source = new TaskCompletionSource();
        Routine.Start(Watch(waitable, source, cancellation));
        return source.Task;
    }

    /// <summary>Runs the task without awaiting it. An exception is logged; a cancellation is not.</summary>
    public static async void Forget(this Task task, [CallerMemberName] string caller = "")
    {
        try
        {
            await task;
        }
        catch (Exception exception)
        {
            if (exception is not OperationCanceledException) Log.Exception(exception, caller);
        }
    }

    private static IEnumerator Watch(IWaitable waitable, TaskCompletionSource source, CancellationToken cancellation)
    {
        do yield return waitable == Wait.EndOfFrame ? waitable : null;
        while (!TryComplete(waitable, source, cancellation));
    }

    private static bool TryComplete(IWaitable waitable, TaskCompletionSource source, CancellationToken cancellation)
    {
        try
        {
            return cancellation.IsCancellationRequested ? source.TrySetCanceled(cancellation) : waitable.IsDone && source.TrySetResult();
        }
        catch (Exception exception)
        {
            source.TrySetException(exception);
            return true;
        }
    }
}
