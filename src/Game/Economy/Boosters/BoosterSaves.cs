namespace Game.Economy.Boosters;

/// <summary>All boosters as they are saved, by type.</summary>
public sealed class BoosterServiceSave
{
    public BoostCollectionSave? Health { get; init; }
    public BoostCollectionSave? Happiness { get; init; }
    public BoostCollectionSave? MoneyOfflineMult { get; init; }
    public BoostCollectionSave? HealthDeclineMult { get; init; }
    public BoostCollectionSave? HappinessDeclineMult { get; init; }
    public BoostCollectionSave? MoneyIncomeMult { get; init; }
    public BoostCollectionSave? AttireCost { get; init; }
    public BoostCollectionSave? RideCost { get; init; }
    public BoostCollectionSave? RealEstateCost { get; init; }
    public BoostCollectionSave? RespectMult { get; init; }
}

/// <summary>The saved boosters of one type, each under a key of its own.</summary>
public sealed class BoostCollectionSave
{
    [Newtonsoft.Json.JsonProperty("boosts")]
    public Dictionary<string, BoosterStateBaseSave?>? Boosts { get; init; }
}

/// <summary>A saved permanent booster.</summary>
public class BoosterStateBaseSave
{
    public string? Id { get; set; }
    [SavedRange(-1e9, 1e9)] public double Value { get; set; }
    public string? Type { get; set; }
    public int Source { get; set; }
}

/// <summary>A saved timed booster.</summary>
public class TimerBoosterStateSave : BoosterStateBaseSave
{
    [SavedTicks] public long EndTime { get; init; }
    [SavedTicks] public long Duration { get; init; }
}

/// <summary>A saved health or happiness booster.</summary>
public sealed class PlayerStatsBoosterSave : TimerBoosterStateSave
{
    public bool AdModifierBought { get; init; }
    public bool AdTimeBought { get; init; }
    [SavedTicks] public long WorkingInterval { get; init; }
}
