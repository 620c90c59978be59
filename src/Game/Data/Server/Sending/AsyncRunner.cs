namespace Game.Data.Server.Sending;

/// <summary>Keeps long work out of the frame.</summary>
public static class AsyncRunner
{
    /// <summary>Runs the action on a worker; the task ends, and <paramref name="onComplete"/> runs, on the main thread.</summary>
    public static async Task Run(Action action, Action? onComplete = null)
    {
        await Task.Run(action);
        onComplete?.Invoke();
    }
}
