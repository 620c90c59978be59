using System.Text;

namespace Game.Data.Reports;

/// <summary>A service that adds a text of its own to log reports.</summary>
public interface IServiceLogInfo
{
    string GetLogInfo();
}

/// <summary>Describes the machine, the latest log entries and the services.</summary>
internal sealed class ReportText
{
    private readonly IMonitoringService _monitoring;
    private readonly DiContainer _container;
    private readonly StringBuilder _text = new();
    private bool _isLowMemory;

    public ReportText(IMonitoringService monitoring, DiContainer container)
    {
        _monitoring = monitoring;
        _container = container;
        World.Current.LowMemory += () => _isLowMemory = true;
    }

    public string Write(IssueType issue, string comment)
    {
        _text.Clear();
        _text.AppendLine($"{issue}").AppendLine(comment);
        Separate();
        Separate();

        _text.AppendLine("INFO").AppendLine();
        foreach (var (key, value) in DeviceInfo.Read()) _text.AppendLine($"{key}: {value ?? "unknown"}");
        _text.AppendLine($"isLowMemory: {_isLowMemory}");
        Separate();

        _text.AppendLine("GAME LOGS").AppendLine();
        foreach (var entry in _monitoring.GetLogs())
            _text.AppendLine($"{entry.Type}").AppendLine(entry.Title).AppendLine(entry.Stacktrace).AppendLine();
        Separate();
        Separate();

        _text.AppendLine("SERVICES LOGS").AppendLine();
        foreach (var service in _container.ResolveAll<IServiceLogInfo>())
            _text.AppendLine(service.GetType().Name).AppendLine(InfoOf(service)).AppendLine();
        return _text.ToString();
    }

    private static string InfoOf(IServiceLogInfo service)
    {
        try
        {
            return service.GetLogInfo();
        }
        catch (Exception exception)
        {
            return string.Join(Environment.NewLine, "Get data from service error", exception.Message, exception.StackTrace);
        }
    }

    private void Separate() => _text.AppendLine().AppendLine(new string('_', 79)).AppendLine();
}
