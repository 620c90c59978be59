namespace Game.Progression.Quests.Triggers;

/// <summary>Creates quest triggers from their class names.</summary>
public interface IQuestTriggerFactory
{
    /// <summary>Null, with an error in the log, for an unknown name.</summary>
    QuestTriggerBase? Create(string name);
}

/// <inheritdoc cref="IQuestTriggerFactory"/>
public sealed class QuestTriggerFactory : IQuestTriggerFactory
{
    public QuestTriggerBase? Create(string name) => DiFactory<QuestTriggerBase>.Create(name);
}
