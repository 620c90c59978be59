using static Game.Data.Tables.DataPaths;

namespace Game.Data;

// The tables are loaded in the order of these properties.
public sealed partial class ResourceService
{
    [Table(KLocalizationBasePath)]
    public ILocalizationRepository Localization { get; } = new LocalizationStringRepository(provider.Shipped);

    [Table(KTutorialPath)] public CollectionRepository<TutorialPrototype> TutorialPrototype { get; } = new(provider.Shipped);

    [Table(KCryptalsIapPath)] public CollectionRepository<IAPProductPrototype> IapProductPrototype { get; } = new(provider);

    [Table(KQuestPath)] public CollectionRepository<QuestPrototype> QuestPrototype { get; } = new(provider);

    [Table(KJobsPath)] public CollectionRepository<JobPrototype> JobsPrototype { get; } = new(provider);

    [Table(KRespectBoosterPath)] public CollectionRepository<RespectBoosterPrototype> RespectBoostersPrototype { get; } = new(provider);

    [Table(KSkillsPath)] public CollectionRepository<SkillPrototype> SkillsPrototype { get; } = new(provider);

    [Table(KGeneralSettingsPath)] public CollectionRepository<GeneralSettingPrototype> GeneralSettingsPrototype { get; } = new(provider);

    [Table(KLevelPath)] public CollectionRepository<LevelPrototype> LevelsPrototype { get; } = new(provider);

    [Table(KBoosterPath)] public CollectionRepository<BoosterPrototype> BoosterPrototype { get; } = new(provider);

    [Table(KPremiumBoosterPath)] public CollectionRepository<PremiumBoosterPrototype> PremiumBoosterPrototype { get; } = new(provider);

    [Table(KAdOfferPath)] public CollectionRepository<OfferPrototype> OfferPrototype { get; } = new(provider);

    [Table(KCohortPath)] public CollectionRepository<CohortPrototype> CohortPrototype { get; } = new(provider);

    [Table(KTutorialQuestPath)] public CollectionRepository<TutorialQuestPrototype> TutorialQuestPrototype { get; } = new(provider);

    [Table(KOffersIAPPath)] public CollectionRepository<ActiveInShopPrototype> IsActiveInShopPrototype { get; } = new(provider);

    [Table(KOffersIAPPath)] public CollectionRepository<IAPOfferPrototype> IAPOfferPrototype { get; } = new(provider);

    [Table(KAchievementsPath)] public CollectionRepository<AchievementPrototype> AchievementPrototype { get; } = new(provider);

    [Table(KStoriesPath)] public CollectionRepository<StoryEventPrototype> StoriesPrototype { get; } = new(provider);

    [Table(KIapCoinsPath)] public CollectionRepository<IAPCoinPrototype> CoinProductPrototype { get; } = new(provider);

    [Table(KInvestPath)] public CollectionRepository<InvestPrototype> InvestPrototype { get; } = new(provider);

    [Table(KDronePath)] public CollectionRepository<DronePrototype> DronePrototype { get; } = new(provider);

    [Table("storePrices")] public CollectionRepository<StoreProduct> StorePrices { get; } = new(provider);

    [Table("crossPromoSprites")] public CollectionRepository<CrossPromoSpriteSet> CrossPromoSprites { get; } = new(provider);

    public CollectionRepository<ChargePrototype> ChargePrototype { get; } = new(provider);

    public CollectionRepository<QuestPrototype> InvestGoalPrototype { get; } = new(provider);
}
