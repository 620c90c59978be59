using Newtonsoft.Json;

namespace Game.Economy.Boosters;

/// <summary>A snapshot of one booster, for views and for the offline simulation.</summary>
public sealed record BoosterData : ISnapshot
{
    /// <summary>Game time in ticks.</summary>
    public long ExpirationTime { get; init; } = long.MaxValue;

    [SavedRange(-1e9, 1e9)] public double Value { get; init; }
    public double FlatRewardFraction { get; init; }
    public RewardSource Source { get; init; }

    /// <summary>The key of the text that says where the effect comes from.</summary>
    public string DescriptionId { get; init; } = "";

    /// <summary>Only filled by views that build snapshots of their own.</summary>
    [JsonIgnore]
    public ColorCode? ColorCode { get; init; }

    [JsonIgnore]
    public bool HasExpiration => ExpirationTime != 0 && ExpirationTime < DateTime.MaxValue.Ticks;

    public static string DescriptionIdOf(RewardSource source) => source switch
    {
        RewardSource.WoolbookStory => Texts.UiMoneytimeEffectStory.Key,
        RewardSource.Premium => Texts.UiMoneytimeEffectPremium.Key,
        RewardSource.Offer => Texts.UiMoneytimeEffectRVoffer.Key,
        RewardSource.SkillUpgrade => Texts.UiMoneytimeEffectFeatures.Key,
        RewardSource.Happiness => Texts.UiMoneytimeEffectHappinessgroup.Key,
        RewardSource.Health => Texts.UiMoneytimeEffectHealthgroup.Key,
        RewardSource.Drone => Texts.UiMoneytimeEffectDrone.Key,
        RewardSource.Achivement => Texts.UiMoneytimeEffectAchivements.Key,
        _ => Texts.BoosterSourceId.Key,
    };
}
