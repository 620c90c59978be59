using Newtonsoft.Json;

namespace Game.Progression.Achievements;

/// <summary>A row of the table "achievements": a person who follows the player once a target is reached.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed partial record AchievementPrototype : IId
{
    public string ID { get; init; } = null!;

    /// <summary>The class name of the achievement.</summary>
    public string Type { get; init; } = "";

    /// <summary>The target: a number, or the id of a tutorial step.</summary>
    public object? Value { get; init; }

    public Visibility Visibility { get; init; }

    /// <summary>Whether name and portrait are drawn at random instead of being taken from this row.</summary>
    public bool IsRandom { get; init; }

    /// <summary>A localization key; "{0}" in its text is replaced by the target.</summary>
    public string Description { get; init; } = "";

    public string Name { get; init; } = "";

    public string Surname { get; init; } = "";

    public List<RewardPrototype> Rewards { get; init; } = [];

    [JsonProperty("Icon")]
    public string IconId { get; init; } = "";

    [JsonProperty("Google points")]
    public int GooglePoints { get; init; }

    /// <summary>The id under which the games service knows the achievement.</summary>
    public string GoogleId { get; init; } = "";
}

/// <summary>Whether an achievement is meant to be listed before it is completed.</summary>
public enum Visibility
{
    Visible = 0,
    Hidden = 1,
}
