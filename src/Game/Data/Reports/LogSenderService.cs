using System.Globalization;
using System.IO.Compression;
using System.Text;

namespace Game.Data.Reports;

/// <summary>The reason for a report.</summary>
public enum IssueType { LongLoadingTime, UserProblem, TestingLog }

/// <summary>Sends a report of the running game to its makers.</summary>
public interface ILogSenderService : IDUVO
{
    /// <summary>Writes the report into the data folder and starts to upload it.</summary>
    void SendReport(IssueType issue, string comment);
}

/// <inheritdoc cref="ILogSenderService"/>
public sealed partial class LogSenderService : ILogSenderService, IAutoPersistent
{
    private readonly ReportText _text;
    private readonly SlackManager _slack;

    /// <summary>The number of reports from this machine.</summary>
    [Persistent] private int LogFileCounter;

    public LogSenderService(IMonitoringService monitoring, BootstrapConfig config, DiContainer container)
    {
        _text = new ReportText(monitoring, container);
        _slack = new SlackManager(config.LogReports);
    }

    /// <summary>Whether a report was handed over for the upload, which can still fail.</summary>
    public bool ReportSent { get; private set; }

    /// <summary>The path of the last report.</summary>
    public string ReportPath { get; private set; } = "";

    public void SendReport(IssueType issue, string comment)
    {
        var text = _text.Write(issue, comment);
        LogFileCounter++;
        ReportPath = Path.Combine(Device.DataFolder, FileNameFor(issue));
        SafeFile.Write(ReportPath, file =>
        {
            using var packed = new GZipStream(file, CompressionLevel.Optimal, leaveOpen: true);
            packed.Write(Encoding.UTF8.GetBytes(text));
        });
        if (Enum.IsDefined(issue)) _slack.SendFile(ReportPath, SlackChannelType.Report);
        ReportSent = true;
    }

    private string FileNameFor(IssueType issue)
    {
        var build = TwDebug.IsDevelopmentBuild ? "debug" : "release";
        var date = Clock.Now.ToString("d_M", CultureInfo.InvariantCulture);
        return $"{CurrentBundleVersion.App}_{Device.SystemFamily}_{build}_{date}__{LogFileCounter}_{issue}.txt.gz";
    }
}
