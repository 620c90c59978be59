/*
 * Collects log entries for the inspector. Turning SavingLogs on subscribes HandleLog to
 * Log.Received, and each entry then becomes a LogData in the list; turning it off, or disposing,
 * ends that.
 */
namespace Tarnwick.Utils;

public static partial class TwLog
{
    public static InspectableLogging LogHandler => World.Local<InspectableLogging>();

    /// <summary>A stored entry of the log. The inspector marks errors.</summary>
    public sealed partial record LogData(string Log, string Stack, LogLevel Type) : IGotReadOnlyName, INeedAttention
    {
        public string GetReadOnlyName() => Log;

        /// <summary>
        /// HandleLog puts the exception's text in Stack, so an empty Stack means an error logged
        /// without an exception.
        /// </summary>
        public string? NeedAttention() => Type != LogLevel.Error ? null : Stack.IsNullOrEmpty() ? "Error" : "Exception";
    }

    /// <summary>Keeps the oldest and the newest log entries in memory while <see cref="SavingLogs"/> is on.</summary>
    public sealed partial class InspectableLogging(int maxRecods) : IDisposable
    {
        private const int UsualRecords = 300;

        private readonly List<LogData> _logs = [];

        public InspectableLogging() : this(UsualRecords) { }

        public IReadOnlyList<LogData> Logs => _logs;

        public bool SavingLogs
        {
            get;
            set
            {
                // Without this check, setting true twice would subscribe twice and store each
                // entry double.
                if (field == value) return;
                field = value;
                if (value) Log.Received += HandleLog;
                else Log.Received -= HandleLog;
            }
        }

        public void HandleLog(LogEntry entry)
        {
            // Cuts out the middle. With a limit of 300, a list of 301 loses indices 150 to 299,
            // keeps the first 150 and the last one, and has 152 after the Add.
            if (_logs.Count > maxRecods) _logs.RemoveRange(maxRecods / 2, maxRecods / 2);
            _logs.Add(new LogData(entry.Message, entry.Exception?.ToString() ?? "", entry.Level));
        }

        public void Dispose() => SavingLogs = false;
    }
}
