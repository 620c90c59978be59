using Newtonsoft.Json;

namespace Game.Progression.Stories;

/// <summary>One answer to a story: what it needs, what it costs and what it brings.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed partial record StoryActionPrototype
{
    public string ActionText { get; init; } = "";

    public string ReactionText { get; init; } = "";

    // OxaStatType.Money is 0, which a save omits as a default value. Loading would then give None, and the answer would be free.
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Include)]
    public OxaStatType PriceType { get; init; } = OxaStatType.None;

    public double PriceValue { get; init; }

    public List<ConditionJsonPrototype> ActionConditions { get; init; } = [];

    public List<RewardPrototype> Rewards { get; init; } = [];

    public List<BoosterRewardPrototype> BoosterRewards { get; init; } = [];

    /// <summary>The triggers that this answer unlocks for the conditions of later stories.</summary>
    public List<string> StoryUnlockTriggers { get; init; } = [];

    /// <summary>Whether the dialog offers the answer.</summary>
    public bool IsAllConditionsMet(IMoneyService money, IChargeManager charges) =>
        ActionConditions.TrueForAll(condition => condition.IsMet()) && PriceType switch
        {
            OxaStatType.Money => money.Money.IsEnough(PriceValue),
            OxaStatType.Cryptals => money.PremiumMoney.IsEnough(PriceValue),
            OxaStatType.Ad => charges.HasCharges(Const.Settings.Ads.Charge),
            _ => true,
        };

    public bool ShouldSerializeActionConditions() => ActionConditions.Count > 0;

    public bool ShouldSerializeRewards() => Rewards.Count > 0;

    public bool ShouldSerializeBoosterRewards() => BoosterRewards.Count > 0;

    public bool ShouldSerializeStoryUnlockTriggers() => StoryUnlockTriggers.Count > 0;
}

/// <summary>What a chosen answer brought.</summary>
public sealed record StoryResult(StoryActionPrototype SelectedOption)
{
    public List<IReward> Rewards { get; } = [];

    public List<InitializedBooster> BoosterRewards { get; } = [];
}
