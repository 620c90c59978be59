namespace Game.Progression.Rewards;

/// <summary>The icons of the player's quantities.</summary>
public static class StatIcons
{
    /// <summary>The rich-text sprite of the quantity.</summary>
    public static string Tag(this OxaStatType stat) => Const.RichSprites.GetSpriteName(stat).XmlTag;

    /// <summary>The key of the icon that the reward's counter has, or of the reward's own picture if there is no counter.</summary>
    public static string PlainIcon(this IRewardInfo reward) => reward.StatType
        is OxaStatType.Money or OxaStatType.Cryptals or OxaStatType.Knowledge or OxaStatType.Respect
        or OxaStatType.Health or OxaStatType.Happiness
        ? $"icons/{Const.RichSprites.GetSpriteName(reward.StatType).Name}"
        : reward.Icon;

    /// <summary>The reward's amount, with "%" for health and happiness.</summary>
    public static string AmountText(this IRewardInfo reward) =>
        reward.Value.ToShortOxaString() + (reward.StatType is OxaStatType.Health or OxaStatType.Happiness ? "%" : "");

    /// <summary>The key of the picture of a reward in this quantity.</summary>
    public static string RewardIcon(this OxaStatType stat) => stat switch
    {
        OxaStatType.Cryptals => Const.SpriteServiceIcon.GEM_ICON.Name,
        OxaStatType.Health => Const.SpriteServiceIcon.HEALTH_ICON.Name,
        OxaStatType.Happiness => Const.SpriteServiceIcon.HAPPINESS_ICON.Name,
        OxaStatType.Knowledge => Const.SpriteServiceIcon.EXPERIENCE_ICON.Name,
        OxaStatType.Respect => Const.SpriteServiceIcon.RESPECT_ICON.Name,
        _ => Const.SpriteServiceIcon.GOLD_ICON.Name,
    };
}
