using Game.App.Saving.Entries;

namespace Game.App.Saving;

/// <summary>
/// Saves the state of all services: at once, in the background or on closing. A new save ends the attempts to write the one before. Only the
/// main thread may call it.
/// </summary>
/// <param name="report">Gets the problem when a save has failed, once for a series of failures.</param>
internal sealed class ProgressSaver(SaveParticipant[] services, SaveWriter content, SaveFile file, Action<SaveProblem> report)
{
    private static readonly Task<Exception?> Written = Task.FromResult<Exception?>(null);
    private static readonly CancellationToken OneAttempt = new(canceled: true);

    private CancellationTokenSource _attempts = new();

    public SaveMethod Method { get; set; } = SaveMethod.Json;

    /// <summary>The last write on a worker thread, with its failure. It uses the file and the buffers of the content.</summary>
    public Task<Exception?> InBackground { get; private set; } = Written;

    /// <summary>Why the last save was not written; null if it was.</summary>
    public SaveProblem? Problem { get; private set; }

    /// <summary>Returns whether the file was written. If another program has it open, that follows in the background.</summary>
    public bool SaveAtOnce()
    {
        Collect(reuseUnchanged: false);
        using var timer = StartupTimers.Start("SaveService: Saving: {0}");
        if (Write(OneAttempt) is null)
        {
            Report(failure: null);
            return true;
        }

        // Another program may have the file open, usually for a moment. No frame waits for that.
        WriteInBackground().Forget();
        return false;
    }

    public void SaveInBackground()
    {
        // Preferences write their file on a worker thread themselves.
        if (Method == SaveMethod.PlayerPrefs)
        {
            SaveAtOnce();
            return;
        }

        Collect(reuseUnchanged: true);
        WriteInBackground().Forget();
    }

    /// <summary>Waits for a program that has the file open, because no later save follows.</summary>
    public void SaveOnClosing()
    {
        Collect(reuseUnchanged: false);
        Report(Write(attempts: default));
    }

    /// <summary>Waits for the save in the background, for a game that may not save its latest state.</summary>
    public void FinishOnClosing() => Report(InBackground.Result);

    private void Collect(bool reuseUnchanged)
    {
        var replaced = InBackground;
        InBackground = Written;
        _attempts.Cancel();
        replaced.Wait();
        using var timer = StartupTimers.Start("SaveService: Serializing Persistant Fields in Services");
        content.Begin(reuseUnchanged);
        Func<string, string?> lastTextOf = Method == SaveMethod.Json ? file.LastTextOf : static _ => null;
        foreach (var service in services) service.Write(content, lastTextOf);
    }

    private async Task WriteInBackground()
    {
        _attempts = new CancellationTokenSource();
        var attempts = _attempts.Token;
        var write = Task.Run(() => Write(attempts));
        InBackground = write;
        var failure = await write;

        // Otherwise a newer save has replaced this one, and its own result counts.
        if (InBackground == write) Report(failure);
    }

    private Exception? Write(CancellationToken attempts)
    {
        try
        {
            if (Method == SaveMethod.Json) file.Write(content.Finish(), attempts);
            else foreach (var (key, text) in content.Entries) Preferences.SetString(key, text);
            return null;
        }
        catch (Exception failure)
        {
            return failure;
        }
    }

    private void Report(Exception? failure)
    {
        var last = Problem;
        if (failure is null)
        {
            Problem = null;
            return;
        }

        Log.Exception(failure);
        var problem = IsDiskFull(failure) ? SaveProblem.DiskFull : SaveProblem.CannotWrite;
        Problem = problem;
        if (last is null) report(problem);
    }

    private static bool IsDiskFull(Exception failure)
    {
        const int WindowsHandleDiskFull = unchecked((int)0x80070027);
        const int WindowsDiskFull = unchecked((int)0x80070070);
        const int UnixNoSpace = 28;
        return failure is IOException && failure.HResult is WindowsHandleDiskFull or WindowsDiskFull or UnixNoSpace;
    }
}
