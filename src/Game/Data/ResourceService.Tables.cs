namespace Game.Data;

// The tables are loaded in the order of these properties.
public sealed partial class ResourceService
{
    [Table("localization_base")] public ILocalizationRepository Localization { get; } = new LocalizationStringRepository(provider);

    [Table("tutorial")] public CollectionRepository<TutorialPrototype> TutorialPrototype { get; } = new(provider);

    [Table("iap")] public CollectionRepository<IAPProductPrototype> IapProductPrototype { get; } = new(provider);

    [Table("quest")] public CollectionRepository<QuestPrototype> QuestPrototype { get; } = new(provider);

    [Table("jobs")] public CollectionRepository<JobPrototype> JobsPrototype { get; } = new(provider);

    [Table("respectBooster")] public CollectionRepository<RespectBoosterPrototype> RespectBoostersPrototype { get; } = new(provider);

    [Table("skills")] public CollectionRepository<SkillPrototype> SkillsPrototype { get; } = new(provider);

    [Table("generalSettings")] public CollectionRepository<GeneralSettingPrototype> GeneralSettingsPrototype { get; } = new(provider);

    [Table("level")] public CollectionRepository<LevelPrototype> LevelsPrototype { get; } = new(provider);

    [Table("booster")] public CollectionRepository<BoosterPrototype> BoosterPrototype { get; } = new(provider);

    [Table("premium_booster")] public CollectionRepository<PremiumBoosterPrototype> PremiumBoosterPrototype { get; } = new(provider);

    [Table("offer")] public CollectionRepository<OfferPrototype> OfferPrototype { get; } = new(provider);

    [Table("cohort")] public CollectionRepository<CohortPrototype> CohortPrototype { get; } = new(provider);

    [Table("tutorial_quest")] public CollectionRepository<TutorialQuestPrototype> TutorialQuestPrototype { get; } = new(provider);

    [Table("active_in_shop")] public CollectionRepository<ActiveInShopPrototype> IsActiveInShopPrototype { get; } = new(provider);

    [Table("active_in_shop")] public CollectionRepository<IAPOfferPrototype> IAPOfferPrototype { get; } = new(provider);

    [Table("achievements")] public CollectionRepository<AchievementPrototype> AchievementPrototype { get; } = new(provider);

    [Table("stories")] public CollectionRepository<StoryEventPrototype> StoriesPrototype { get; } = new(provider);

    [Table("iapCoins")] public CollectionRepository<IAPCoinPrototype> CoinProductPrototype { get; } = new(provider);

    [Table("invests")] public CollectionRepository<InvestPrototype> InvestPrototype { get; } = new(provider);

    [Table("drone")] public CollectionRepository<DronePrototype> DronePrototype { get; } = new(provider);

    [Table("storePrices")] public CollectionRepository<StoreProduct> StorePrices { get; } = new(provider);

    [Table("crossPromoSprites")] public CollectionRepository<CrossPromoSpriteSet> CrossPromoSprites { get; } = new(provider);

    public CollectionRepository<ChargePrototype> ChargePrototype { get; } = new(provider);

    public CollectionRepository<QuestPrototype> InvestGoalPrototype { get; } = new(provider);
}
