namespace Game.Progression.Quests;

/// <summary>Data checks for the tables whose rows are quests.</summary>
internal static class QuestChecks
{
    /// <summary>Investment goals need a service of their own.</summary>
    public static void QuestKind(this RowCheck check, string kind)
    {
        if (check.Kind<QuestBase>(kind))
            check.Require(!DiFactory<InvestGoal>.GetAll().ContainsKey(kind), $"{kind} belongs to investGoals; use another kind");
    }
}
