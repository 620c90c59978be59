namespace Game.Progression.Alerts;

/// <summary>Merges badge states: the newer one wins, but <c>InProgress</c> never replaces another state.</summary>
public static class AlertUtility
{
    public static AlertStateType And(this AlertStateType type, AlertStateType newType) => Overrides(newType, type) ? newType : type;

    public static AlertStateType And(this AlertStateType type, AlertStateType newType, Func<bool> condition) =>
        Overrides(newType, type) && condition() ? newType : type;

    public static AlertStateType GetInvestGoalAlert(IInvestService investments) =>
        !investments.Enabled ? AlertStateType.None
        : investments.AnyHasState(QuestState.InProgress) ? AlertStateType.InProgress
        : AlertStateType.New;

    public static AlertStateType GetQuestAlert(IQuestService quests)
    {
        var result = AlertStateType.None;
        for (var i = 0; i < quests.Quests.Count; i++)
        {
            if (quests.Quests[i] is not TimerQuest quest) continue;
            var state = quest.State.CurrentValue;
            if (state == QuestState.Completed || (state == QuestState.Closed && quest.Trigger.CheckCondition())) return AlertStateType.New;
            if (state == QuestState.InProgress) result = AlertStateType.InProgress;
        }
        return result;
    }

    private static bool Overrides(AlertStateType newType, AlertStateType oldType) =>
        newType != AlertStateType.None && newType != oldType && (newType != AlertStateType.InProgress || oldType == AlertStateType.None);
}
