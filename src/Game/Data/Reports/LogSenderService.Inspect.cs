using static Tarnwick.Inspect.duvo;

namespace Game.Data.Reports;

public sealed partial class LogSenderService
{
    private string _logComment = "";

    void IDUVO.Inspect()
    {
        "Log Comment".DuvoLabel().EditBig(ref _logComment).Nl();
        if ("Send dev logs to slack".DuvoLabel().Click().Nl()) SendReport(IssueType.UserProblem, _logComment);
    }
}
