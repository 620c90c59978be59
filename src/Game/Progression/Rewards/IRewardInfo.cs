namespace Game.Progression.Rewards;

/// <summary>The display data of a reward.</summary>
public interface IRewardInfo
{
    /// <summary>A localization key, or a ready text such as "x2".</summary>
    string Name { get; }

    string? Description { get; }

    /// <summary>The key of the reward's picture.</summary>
    string Icon { get; }

    /// <summary>The amount; health and happiness are given in per cent of their maximum.</summary>
    double Value { get; }

    OxaStatType StatType { get; }
}

/// <summary>Plain display data of a reward.</summary>
public record RewardInfoBase(string Name, string Icon, double Value, OxaStatType StatType = OxaStatType.Other, string? Description = null)
    : IRewardInfo;

/// <summary>Display data of a premium booster.</summary>
public sealed record PremiumThingInfo(PremiumBoosterPrototype Thing)
    : RewardInfoBase(Thing.Name, Const.SpriteServiceIcon.GOLD_ICON.Name, 1, Description: Thing.Desc);

/// <summary>Display data of the cryptals that replace a thing which the player already has.</summary>
/// <param name="Thing">The localization key of the thing's name.</param>
public sealed record ReplacedThingInfo(string Thing, double Value)
    : RewardInfoBase(Texts.CryptalsReward.Key, OxaStatType.Cryptals.RewardIcon(), Value, OxaStatType.Cryptals, Texts.UiDealOwnedDesc.Key);

/// <summary>Display data of a payback, with the stake that it came from.</summary>
public sealed record InvestGoalRewardInfo(string Name, string Icon, double Value, double InvestedAmount)
    : RewardInfoBase(Name, Icon, Value);
