namespace Game.Data.Server.Sending;

/// <summary>Runs long work without blocking the main thread.</summary>
public static class AsyncRunner
{
    /// <summary>Runs the action on a worker thread, and <paramref name="onComplete"/> on the main thread.</summary>
    public static async Task Run(Action action, Action? onComplete = null)
    {
        await Task.Run(action);
        onComplete?.Invoke();
    }
}
