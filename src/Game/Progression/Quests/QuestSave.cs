namespace Game.Progression.Quests;

/// <summary>A saved quest. It carries its whole row, so a running goal outlives a change of the table.</summary>
public record QuestSave : ISnapshot
{
    public QuestPrototype? Prototype { get; init; }

    public double Progress { get; init; }

    public QuestState State { get; init; }
}

/// <summary>A saved task with its time window, in ticks.</summary>
public record TutorialQuestSave : QuestSave
{
    public long StartDateTime { get; init; }

    [SavedTicks] public long Duration { get; init; }
}

/// <summary>A saved task whose goal was rolled.</summary>
public sealed record RandomQuestSave : TutorialQuestSave
{
    public float Goal { get; init; }
}

/// <summary>A saved shopping task with the respect that sizes its reward.</summary>
public sealed record RespectBoosterSave : TutorialQuestSave
{
    public int RespectAmount { get; init; }
}
