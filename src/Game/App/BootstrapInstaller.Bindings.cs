/*
 * Registers the game's services in the Bindings from which InstallBindings builds the DiContainer.
 * The caller's changes are applied after this list and before the container is built. ResolveAll
 * returns services in the order of these lines, and the sort in InitializeServices is stable, so
 * services without an entry in InitializeOrder initialize in this order too. Dispose also walks
 * the services in binding order.
 */
using Game.App.Examples;
using Game.Data.Reports;
using Game.Data.Server.Connection;
using Game.Data.Server.Sending;

namespace Game.App;

public sealed partial class BootstrapInstaller
{
    // Do not reorder: services load, write their save entries and reset in this order.
    private static void BindServices(Bindings services)
    {
        // Passes the task, not Config, whose getter would block until the file is read. LoadConfig
        // may still be running on its worker thread here. The task is taken at this moment:
        // assigning Config later replaces the field, not what was registered.
        services.UseLoading(instance._config);
        services.Use(TimeProvider.System);
        // These two groups come first, so their services precede the ones below wherever
        // ResolveAll finds both under one type.
        BindLocalPlatform(services);
        BindAnalyticSinks(services);
        services.Bind<ResourceService>();
        services.Bind<ViewService>();
        services.Bind<OxaSpriteService>();
        services.Bind<CoroutineService>();
        services.Bind<SaveService>();
        services.Bind<LocalTimeProvider>();
        services.Bind<LifeCycleService>();
        services.Bind<PlayerServiceExampleExample>();
        services.Bind<AddressableService>();
        services.Bind<AdService>();
        services.Bind<AnalyticService>();
        services.Bind<LocalizationService>();
        services.Bind<SoundService>();
        services.Bind<MusicService>();
        services.Bind<TutorialService>();
        // The factories are bound to their interfaces, so a constructor has to ask for
        // ITutorialStepFactory, not for the class.
        services.BindAs<TutorialStepFactory>(typeof(ITutorialStepFactory));
        services.BindAs<TutorialConditionFactory>(typeof(ITutorialConditionFactory));
        services.BindAs<RewardFactory>(typeof(IRewardFactory));
        services.BindAs<QuestFactory>(typeof(IQuestFactory));
        services.BindAs<QuestTriggerFactory>(typeof(IQuestTriggerFactory));
        services.BindAs<AlertFactory>(typeof(IAlertFactory));
        services.BindAs<AudioToolFactory>(typeof(IAudioToolFactory));
        services.BindAs<OfferStateFactory>(typeof(IOfferStateFactory));
        services.BindAs<ShopTriggerFactory>(typeof(IShopTriggerFactory));
        services.BindAs<ActiveInShopStateFactory>(typeof(IActiveInShopStateFactory));
        services.Bind<RewardService>();
        services.Bind<MoneyService>();
        services.Bind<TutorialQuestService>();
        // The types are listed by hand. An interface added to QuestService later must be added
        // here too before ResolveAll can find the service under it.
        services.BindAs<QuestService>(
            typeof(IQuestService), typeof(ISaveLoaded), typeof(IResetable), typeof(IService), typeof(IGameDependency));
        services.Bind<SkillService>();
        services.Bind<JobsService>();
        services.Bind<PlayerService>();
        services.Bind<MoneyGenerateService>();
        services.Bind<OxaNotificationService>();
        services.Bind<ShopService>();
        services.Bind<AlertService>();
        services.Bind<BoosterService>();
        services.Bind<GameStateService>();
        services.Bind<MessageExecutorService>();
        services.Bind<WebRequestService>();
        services.Bind<IAPService>();
        services.Bind<PremiumShopService>();
        services.Bind<OfferService>();
        services.Bind<InternetReachabilityService>();
        // Its place here does not decide when it initializes: InitializeOrder gives it -99, ahead
        // of the services that default to 0. Moving this line would still change its place in
        // ResolveAll.
        services.Bind<LoadingService>();
        services.Bind<GameEventsService>();
        services.Bind<ActiveInShopService>();
        services.Bind<MonitoringService>();
        services.Bind<OXAResetService>();
        services.Bind<LogSenderService>();
        services.Bind<TimeSkipService>();
        services.Bind<VersionService>();
        services.Bind<ChargeManager>();
        services.Bind<AchievementsService>();
        services.Bind<AchievementFactory>();
        services.Bind<PlayerStatisticsService>();
        services.Bind<OxaCurrencyAnimationService>();
        services.Bind<BizlarkStoriesService>();
        services.Bind<NameGenerator>();
        services.Bind<AndroidStoreGamesManager>();
        services.Bind<CrossPromoService>();
        services.Bind<InvestService>();
        services.Bind<DroneService>();
        services.BindAs<DroneLogic>(typeof(DroneLogic));
        services.BindAs<DroneGifts>(typeof(DroneGifts));
        services.BindAs<StatBoosterShop>(typeof(StatBoosterShop));
        services.BindAs<OfflineIncomeMultiplier>(typeof(OfflineIncomeMultiplier));
    }
}
