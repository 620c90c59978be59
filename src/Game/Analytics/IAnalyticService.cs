/*
 * Lets game code report events without knowing keys, counters or sinks. AnalyticService implements
 * it by turning each call into a token with named parameters, counting it and passing it on. Calls
 * are not free of state: the saved counters decide whether first-time events and ad milestones go
 * out, so an extra call changes later results.
 */
using Game.Screens.Features.PhotoFeed;
using Game.Screens.Features.TimeSkip;

namespace Game.Analytics;

/// <summary>One method for each event of the game. They never throw.</summary>
public interface IAnalyticService : IService
{
    /// <summary>
    /// Sent as a common parameter with the events and saved with the counters, so it must be set
    /// before the events that should carry it.
    /// </summary>
    string JobId { get; set; }
    /// <summary>
    /// True until LogLounch has counted its event; code that needs the answer must read it before
    /// that call.
    /// </summary>
    bool IsFirstLaunch { get; }

    void LogLounch();
    /// <summary>
    /// Sends at most once for the saved counters. LogLounch calls it on the first launch.
    /// </summary>
    void LogPlayerPassport();
    void LogSaveReset();
    void LogPushNotificationTapped(string id);
    void LogPreWelcomeScreen(PreWelcomeScreenAnalyticsData data);
    void LogTrafficSourceChanged(Attribution attribution);
    void LogBlockedButtonPressed(string buttonType);
    void LogRatePopup(bool rated);

    void LogCharSelected(bool isBoy);
    void LogCharNameAssigned(string name, bool uniqueNameSelected);
    void LogCareerSelected(CompanyType companyType);
    void LogGameStarted();
    void LogCharLevelGained(int level);
    void LogTutorialStep(string id);
    void LogTutorialCompleted();

    void LogJobAccepted(string id);
    void LogSkillPurchased(string id, string jobId, int tier, int skillLevel);
    void LogSkillCryptoBoost(string skillId);
    void LogRespectBoosterPurchased(RespectBoosterType type, int tier);
    void LogHealthBoosterPurchased(string id, int tier);
    void LogHappinessBoosterPurchased(string id, int tier);
    void LogPremiumBoosterPurchased(string id);
    void LogIncomeCryptoBoost(long cryptoBalance, bool boostSuccessful);
    void LogTimeTravelActivated(TimeSkipType skipType, int skipNum);
    void LogDocOfferClosed(BackToTheFuturePopupView.CloseType result);

    void LogGoalAccepted(string id);
    void LogGoalTimerExpedited(string id, bool rvGoalTimerSpeedUp);
    void LogGoalRewardCollected(string id);
    void LogGoalListResetManually();
    void LogQuestStarted(string questId);
    void LogQuestCompleted(string questId);
    void LogQuestRewardClaimed(string questId);
    /// <summary>
    /// The id also serves as the counter, shared by the investment methods.
    /// </summary>
    void LogInvestmentGoalAccepted(string id, OxaStatType currency, InvestRiskRate rate, double currentBalance);
    void LogInvestmentGoalTimerExpedited(string id, OxaStatType currency, InvestRiskRate rate, bool rvGoalTimerSpeedUp);
    void LogInvestmentGoalRewardCollected(string id, OxaStatType currency, InvestRiskRate rate);

    void LogWoolbookOpened();
    void LogAchievementCompleted(string id);
    void LogStoryAppeared(string id);
    void LogStoryViewed(string id, WoolbookStoryTypedView.OpenType source);
    void LogStoryOptionSelected(string storyId, string optionId);

    /// <summary>
    /// Hands the product to the sinks as a purchase, preceded by a first-purchase event if none was
    /// counted. LogPurchaseCompleted sends an ordinary event instead, and neither calls the other.
    /// </summary>
    void LogInAppPurchase(AnalyticIapProduct product);
    void LogPurchaseCompleted(AnalyticIapProduct product);
    /// <summary>
    /// One call can send up to three events: the first view, the view itself and a milestone.
    /// </summary>
    void LogAdViewed(string? contentType, int adChargesLeft);
    void LogRewardedAdLoading();
    void LogNoAdsBought(string? contentType, int adChargesLeft);
    void LogCryptoViewsBought(int adChargesBeforePurchase, int cryptalsBalance);
    void LogAdCounterAtZero();

    void OnCrossPromoShow(string id, string triggerId);
    void OnCrossPromoClick(string id);
    void OnCrossPromoRewarded(string id, string rewardId);
    void OnCrossPromoRewardedLong(string id, string rewardId);
    /// <summary>
    /// Only the first call sends an event.
    /// </summary>
    void OnCrossPromoDeeplinkInstall(string deeplink, string type);
    void FromOtherTargetReached(string deeplink);

    void LogDroneAppeared(DroneOfferType type);
    void LogDroneDisappeared(DroneOfferType type);
    void LogDroneWindowOpened(DroneOfferType type, int result);
    void LogDroneOfferClicked(DroneOfferType type, double secondsLeft, int result);
    void LogDroneOfferEndgame(DroneOfferType type, int droneHP, int wins, int tapped);
}
