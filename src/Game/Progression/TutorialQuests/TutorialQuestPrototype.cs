using Newtonsoft.Json;

namespace Game.Progression.TutorialQuests;

/// <summary>A row of the table "tutorial_quest": a task on the taped note.</summary>
public sealed partial record TutorialQuestPrototype : QuestPrototype
{
    /// <summary>The localization key of the note's text; "{0}" in it is replaced by the goal.</summary>
    public string Decription { get; init; } = "";

    /// <summary>The class name of the start trigger. It also puts the task into the opening, the short or the long pool.</summary>
    public string TriggerType { get; init; } = "";

    public object? TriggerValue { get; init; }

    [JsonIgnore]
    public override QuestTriggerPrototype Trigger => new(TriggerType, TriggerValue);
}
