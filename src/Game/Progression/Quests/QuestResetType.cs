namespace Game.Progression.Quests;

/// <summary>Which quests a refresh clears.</summary>
public enum QuestResetType
{
    Simple = 0,
    Ad = 1,
    All = 2,
    Short = 3,
    Long = 4,
}
