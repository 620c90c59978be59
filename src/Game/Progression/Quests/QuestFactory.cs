namespace Game.Progression.Quests;

/// <summary>Creates quests from the class names in the tables.</summary>
public interface IQuestFactory
{
    /// <summary>A new quest without a row; null, with an error in the log, for an unknown name.</summary>
    QuestBase? Create(string name);

    /// <summary>An initialised quest for the row; null, with an error in the log, for a row that cannot be used.</summary>
    QuestBase? Create(QuestPrototype prototype);
}

/// <inheritdoc cref="IQuestFactory"/>
public sealed class QuestFactory(IQuestTriggerFactory triggers) : IQuestFactory
{
    public QuestBase? Create(string name)
    {
        if (DiFactory<QuestBase>.TryCreate(name, out var quest)) return quest;
        TwLog.ChillLogger.LogErrorOnce($"Type {name} isn't found for {nameof(QuestBase)}", $"NoQt{name}");
        return null;
    }

    public QuestBase? Create(QuestPrototype prototype)
    {
        try
        {
            var quest = Create(prototype.QuestType);
            quest?.Init(prototype, triggers);
            return quest;
        }
        catch (Exception exception)
        {
            Log.Error($"Quest {prototype.ID} is left out; mend the goal or the trigger of its row: {exception.Message}");
            return null;
        }
    }
}
