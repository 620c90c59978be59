using Newtonsoft.Json;

namespace Game.Progression.Quests;

/// <summary>A row of the table "quest": one goal at one level.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public partial record QuestPrototype : IId
{
    public string ID { get; init; } = null!;

    /// <summary>The localization key of the title.</summary>
    public string Name { get; init; } = "";

    /// <summary>The class name of the quest.</summary>
    public string QuestType { get; init; } = "";

    /// <summary>The target, in the form that the quest's class needs: an amount, seconds, an id or two texts separated by ";".</summary>
    public object? Goal { get; init; }

    public List<RewardPrototype> Rewards { get; init; } = [];

    /// <summary>The player's level at which the goal can appear.</summary>
    [JsonProperty("CharLevel")]
    public int CharacterLevel { get; init; }

    public int Tier { get; init; }

    [JsonProperty("GoalProbs")]
    public double Probability { get; init; }

    /// <summary>The ladder of the respect shop on which <see cref="RBTier"/> is needed to start; empty for none.</summary>
    public string RBType { get; init; } = "";

    public int RBTier { get; init; }

    [JsonProperty("Skill Required")]
    public string SkillRequiredId { get; init; } = "";

    [JsonProperty("MinSkillValue")]
    public int SkillRequiredValue { get; init; }

    [JsonIgnore]
    public virtual QuestTriggerPrototype Trigger =>
        RBType != "" ? new(nameof(RespectQuestTrigger), new RespectQuestTriggerData(RBType, RBTier))
        : SkillRequiredId != "" ? new(nameof(SkillQuestTrigger), new SkillQuestTriggerData(SkillRequiredId, SkillRequiredValue))
        : new(nameof(EmptyQuestTrigger), null);
}
