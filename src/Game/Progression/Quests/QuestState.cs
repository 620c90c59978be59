namespace Game.Progression.Quests;

/// <summary>The state of a goal, a task or an investment. Saved as its number.</summary>
public enum QuestState
{
    Closed = 0,
    InProgress = 1,
    Completed = 2,
    Claimed = 3,
    Failed = 4,
}
