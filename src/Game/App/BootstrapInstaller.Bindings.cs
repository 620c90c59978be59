namespace Game.App;

public sealed partial class BootstrapInstaller
{
    // The order is behaviour: it orders the entries of the save, the loading stages and the resets.
    private static void BindServices(Bindings services)
    {
        services.Use(instance.Config);
        services.Use(TimeProvider.System);
        BindLocalPlatform(services);
        BindAnalyticSinks(services);
        services.BindByName("ResourceService");
        services.BindByName("ViewService");
        services.BindByName("OxaSpriteService");
        services.BindByName("CoroutineService");
        services.BindByName("SaveService");
        services.Bind<LocalTimeProvider>();
        services.BindByName("LifeCycleService");
        services.BindByName("PlayerServiceExampleExample");
        services.BindByName("AddressableService");
        services.BindByName("AdService");
        services.BindByName("AnalyticService");
        services.BindByName("LocalizationService");
        services.BindByName("SoundService");
        services.BindByName("MusicService");
        services.BindByName("TutorialService");
        services.BindByName("TutorialStepFactory", "ITutorialStepFactory");
        services.BindByName("TutorialConditionFactory", "ITutorialConditionFactory");
        services.BindByName("RewardFactory", "IRewardFactory");
        services.BindByName("QuestFactory", "IQuestFactory");
        services.BindByName("QuestTriggerFactory", "IQuestTriggerFactory");
        services.BindByName("AlertFactory", "IAlertFactory");
        services.BindByName("AudioToolFactory", "IAudioToolFactory");
        services.BindByName("OfferStateFactory", "IOfferStateFactory");
        services.BindByName("ShopTriggerFactory", "IShopTriggerFactory");
        services.BindByName("ActiveInShopStateFactory", "IActiveInShopStateFactory");
        services.BindByName("RewardService");
        services.BindByName("MoneyService");
        services.BindByName("TutorialQuestService");
        services.BindByName("QuestService", "IQuestService", "ISaveLoaded", "IResetable", "IService", "IGameDependency");
        services.BindByName("SkillService");
        services.BindByName("JobsService");
        services.BindByName("PlayerService");
        services.BindByName("MoneyGenerateService");
        services.BindByName("OxaNotificationService");
        services.BindByName("ShopService");
        services.BindByName("AlertService");
        services.BindByName("BoosterService");
        services.BindByName("GameStateService");
        services.BindByName("MessageExecutorService");
        services.BindByName("IAPService");
        services.BindByName("PremiumShopService");
        services.BindByName("OfferService");
        services.BindByName("InternetReachabilityService");
        services.BindByName("LoadingService");
        services.BindByName("GameEventsService");
        services.BindByName("ActiveInShopService");
        services.BindByName("MonitoringService");
        services.BindByName("OXAResetService");
        services.BindByName("TimeSkipService");
        services.BindByName("VersionService");
        services.BindByName("ChargeManager");
        services.BindByName("AchievementsService");
        services.BindByName("AchievementFactory");
        services.BindByName("PlayerStatisticsService");
        services.BindByName("OxaCurrencyAnimationService");
        services.BindByName("BizlarkStoriesService");
        services.BindByName("NameGenerator");
        services.BindByName("AndroidStoreGamesManager");
        services.BindByName("CrossPromoService");
        services.BindByName("InvestService");
        services.BindByName("DroneService");
        services.BindByName("DroneLogic", "DroneLogic");
    }
}
