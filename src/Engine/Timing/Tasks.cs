using System.Collections;
using System.Runtime.CompilerServices;

namespace Engine.Timing;

/// <summary>The bridge between the frame and <c>async</c> code.</summary>
public static class Tasks
{
    public static TaskAwaiter GetAwaiter(this IWaitable waitable) => waitable.AsTask().GetAwaiter();

    /// <summary>Completes in the frame that finds the wait done, or is cancelled in the first frame after the token.</summary>
    public static Task AsTask(this IWaitable waitable, CancellationToken cancellation = default)
    {
        var source = new TaskCompletionSource();
        Routine.Start(Watch(waitable, source, cancellation));
        return source.Task;
    }

    /// <summary>Lets the task run on by itself. A failure is logged; a cancellation is not.</summary>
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
        while (!Settle(waitable, source, cancellation));
    }

    private static bool Settle(IWaitable waitable, TaskCompletionSource source, CancellationToken cancellation)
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
