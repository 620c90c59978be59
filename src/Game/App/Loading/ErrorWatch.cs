namespace Game.App.Loading;

/// <summary>Notices errors in the log until it is disposed. A service that skips a part of its save says so only there.</summary>
internal sealed class ErrorWatch : IDisposable
{
    public ErrorWatch() => Log.Received += Note;

    public bool SawAny { get; private set; }

    public void Dispose() => Log.Received -= Note;

    private void Note(LogEntry entry) => SawAny |= entry.Level == LogLevel.Error;
}
