using System.ComponentModel;
using Newtonsoft.Json;

namespace Game.Progression.Stories;

/// <summary>A row of the table "stories": a neighbour's question and the answers on offer. Its texts are localization keys.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed partial record StoryEventPrototype : IId
{
    public string ID { get; init; } = null!;

    [DisplayName("Speech Id")]
    public string Description { get; init; } = "";

    public string Name { get; init; } = "";

    public string Surname { get; init; } = "";

    /// <summary>The key of the author's picture.</summary>
    [DisplayName("Portrait")]
    public string Icon { get; init; } = "";

    [DisplayName("Background")]
    public string BackgroundId { get; init; } = "";

    [DisplayName("Hash Tag")]
    public string Hashtag { get; init; } = "";

    [DisplayName("Random Portrait")]
    public bool IsRandom { get; init; }

    /// <summary>The story unlocks, for good, when all of them hold at once.</summary>
    public List<ConditionJsonPrototype> Conditions { get; init; } = [];

    public List<StoryActionPrototype> Actions { get; init; } = [];

    public PortraitData GetPortraitData() => new() { OverrideSprite = Icon, IsRandom = IsRandom };

    public bool ShouldSerializeConditions() => Conditions.Count > 0;

    public bool ShouldSerializeActions() => Actions.Count > 0;
}
