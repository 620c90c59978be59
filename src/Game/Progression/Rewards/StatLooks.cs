namespace Game.Progression.Rewards;

/// <summary>The pictures that stand for a quantity.</summary>
public static class StatLooks
{
    /// <summary>The rich-text sprite of the quantity.</summary>
    public static string Tag(this OxaStatType stat) => Const.RichSprites.GetSpriteName(stat).XmlTag;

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
