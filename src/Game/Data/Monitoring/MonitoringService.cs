namespace Game.Data.Monitoring;

/// <summary>The kind of a log entry.</summary>
public enum LogType { Error, Assert, Warning, Log, Exception }

/// <summary>One entry of the log.</summary>
public sealed partial record MonitoringLogData(string Title, string Stacktrace, LogType Type)
{
    public override string ToString() => $"{Type}\n{Title}\n{Stacktrace}";
}

/// <summary>Keeps the latest log entries in memory.</summary>
public interface IMonitoringService : IService
{
    /// <summary>A live view, oldest first.</summary>
    IReadOnlyCollection<MonitoringLogData> GetLogs();
}

/// <inheritdoc cref="IMonitoringService"/>
public sealed partial class MonitoringService : IMonitoringService, IInitializable
{
    private const int MaxEntries = 3001;

    private readonly Queue<MonitoringLogData> _logs = [];

    /// <summary>The number of entries since the start, including those that are no longer kept.</summary>
    public int LogIndex { get; private set; }

    public IReadOnlyCollection<MonitoringLogData> GetLogs() => _logs;

    public void Initialize()
    {
        Log.Received += Record;
        World.Current.LowMemory += () => Log.Error("OnLowMemory");
    }

    private void Record(LogEntry entry)
    {
        var type = entry switch
        {
            { Exception: not null } => LogType.Exception,
            { Level: LogLevel.Error } => LogType.Error,
            { Level: LogLevel.Warning } => LogType.Warning,
            _ => LogType.Log,
        };
        if (_logs.Count == MaxEntries) _logs.Dequeue();
        _logs.Enqueue(new MonitoringLogData(entry.Message, entry.Exception?.StackTrace ?? "", type));
        LogIndex++;
    }
}
