using static Tarnwick.Inspect.duvo;

namespace Game.Data.Reports;

public sealed partial class LogSenderService
{
    private string _logComment = "";

    void IDUVO.Inspect()
    {
        "Log Comment".DuvoLabel().EditBig(ref _logComment).Nl();
        if ("Send dev logs to slack".DuvoLabel("Saves the report, and sends it if a server is set").Click().Nl())
            SendReport(IssueType.UserProblem, _logComment);
        if (ReportPath != "") $"Saved as {ReportPath}".DuvoLabel().WriteBig();
    }
}
