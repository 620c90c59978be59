using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Career;

public sealed partial class JobsService : IDUVO
{
    void IDUVO.Inspect()
    {
        if ("Reset".DuvoLabel("Leave the job").Click().Nl()) MakeCurrent(NoJob);
        foreach (var job in Ladder)
        {
            if (job == _currentJob.Value) PageIcon.Done.Draw("Current job", defaultButtonSize);
            else if (PageIcon.Play.Click($"Take {job.ID}")) Take(job);
            $"{job.ID}: {LocalizationUtils.GetLocalizedString(job.Name)}".DuvoLabel().Nl();
        }
    }
}
