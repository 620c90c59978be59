using Newtonsoft.Json;

namespace Game.Economy.Career;

/// <summary>The player's level and multiplier of one skill.</summary>
public sealed partial class SkillState : IId
{
    public string ID { get; init; } = "";
    [SavedRange(0)]
    public int Level { get; set; }

    /// <summary>Scales the skill's bonus; 1 until it is bought with cryptals.</summary>
    [SavedRange(0, MaxMultiplier)]
    public float Multiplier { get; set; } = 1;

    [JsonIgnore]
    public bool IsOpen => Level != 0;

    [JsonIgnore]
    public bool MultiplierActivated => Multiplier > 1;

    public void IncreaseMultiplierBy(float amount) => Multiplier += amount;
}
