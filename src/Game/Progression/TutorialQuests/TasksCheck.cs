namespace Game.Progression.TutorialQuests;

/// <summary>Every task can be started, shown and paid.</summary>
internal sealed class TasksCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        var tasks = tables.TutorialQuestPrototype;
        foreach (var (task, check) in report.Rows(tasks))
        {
            check.Text(task.Decription);
            check.QuestKind(task.QuestType);
            check.Kind<QuestTriggerBase>(task.TriggerType);
            check.Require(task.Rewards.Count > 0, "the note shows the first reward; add one");
            check.ShownRewards(task.Rewards, areSized: true);
            if (task.QuestType == nameof(RespectBoosterQuest)) check.Id(tables.RespectBoostersPrototype, TableValue.Text(task.Goal));
            if (task.QuestType == nameof(GetJobQuest)) check.Id(tables.JobsPrototype, TableValue.Text(task.Goal));
            if (task is { TriggerType: nameof(TutorialQuestCompleted), TriggerValue: string { Length: > 0 } id }) check.Id(tasks, id);
        }
    }
}
