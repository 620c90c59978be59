namespace Game.Progression.Quests;

/// <summary>What a video does to the timer of a goal or an investment: it halves the time left, or ends it.</summary>
internal static class SpeedUpRule
{
    public static bool NextCompletes(ResourceService resources, int skipsUsed, TimeSpan timeLeft) =>
        skipsUsed >= resources.Get(Const.Settings.InvestGoals.MaxSkipsBeforeCompletion)
        || timeLeft <= resources.Get(Const.Settings.InvestGoals.QuestCompletionThreshold);
}
