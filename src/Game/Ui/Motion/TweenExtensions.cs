namespace Game.Ui.Motion;

/// <summary>Lets a tween be awaited.</summary>
public static class TweenExtensions
{
    /// <summary>
    /// The task succeeds when the tween completes and is cancelled when the tween is killed. The token kills the tween at its next step.
    /// </summary>
    public static Task AsTask(this Tween tween, CancellationToken cancellation = default)
    {
        var source = new TaskCompletionSource();
        tween.OnComplete(() => source.TrySetResult()).OnKill(() => source.TrySetCanceled()).OnUpdate(() =>
        {
            if (cancellation.IsCancellationRequested) tween.Kill();
        });
        return tween.IsDone ? Task.CompletedTask : source.Task;
    }
}
