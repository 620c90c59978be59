/*
 * Holds the tokens with which AnalyticService sends its events, with nested classes for events
 * that belong to one feature. The first argument is the key: it names the event in the sent
 * record, and EventKeyTokens derives the attribution token from it. The service's Send methods
 * also count events under the key, and these counters are saved, so an event with a changed key
 * starts again at zero and counts as new. The optional second argument is the matching standard
 * event of the social network; without it, SN stays empty.
 */
namespace Game.Analytics;

/// <summary>All events that the game reports. The servers store these keys, so do not change them.</summary>
public static class AnalyticKeys
{
    /// <summary>
    /// The saved counter of this key decides IsFirstLaunch, so the property turns false as soon as
    /// the event has been sent once. The field is spelled differently from the key, and the counter
    /// uses the key.
    /// </summary>
    public static readonly EventKeyTokens AppLounch = new("AppLaunch");
    public static readonly EventKeyTokens CharSelected = new("CharSelected");
    public static readonly EventKeyTokens CharNameAssigned = new("CharNameAssigned");
    public static readonly EventKeyTokens CareerSelected = new("CareerSelected");
    public static readonly EventKeyTokens GameStarted = new("GameStarted", FriendnetEvents.CompletedRegistration);
    public static readonly EventKeyTokens CharLevelGained = new("CharLevelGained", FriendnetEvents.LevelAchieved);
    public static readonly EventKeyTokens RespectBoosterPurchased = new("RespectBoosterPurchased");
    public static readonly EventKeyTokens JobAccepted = new("JobAccepted", FriendnetEvents.AchievementUnlocked);
    public static readonly EventKeyTokens SkillPurchased = new("SkillPurchased");
    public static readonly EventKeyTokens HealthBoosterPurchased = new("HealthBoosterPurchased");
    public static readonly EventKeyTokens HappinessBoosterPurchased = new("HappinessBoosterPurchased");
    public static readonly EventKeyTokens GoalAccepted = new("GoalAccepted");
    public static readonly EventKeyTokens GoalTimerExpedited = new("GoalTimerExpedited");
    public static readonly EventKeyTokens GoalRewardCollected = new("GoalRewardCollected");
    public static readonly EventKeyTokens GoalListResetManually = new("GoalListResetManually");
    public static readonly EventKeyTokens PremiumBoosterPurchased = new("PremiumBoosterPurchased", FriendnetEvents.SpentCredits);
    public static readonly EventKeyTokens TutorialStep = new("TutorialStep");
    public static readonly EventKeyTokens TutorialCompleted = new("TutorialCompleted", FriendnetEvents.TutorialCompletion);
    /// <summary>
    /// LogInAppPurchase sends this only while its counter is zero, so later purchases skip it.
    /// </summary>
    public static readonly EventKeyTokens First_InAppPurchase = new("first_product_purchased");
    /// <summary>
    /// Goes out just before the first AdViewed, with the content type but without the number of
    /// attempts left.
    /// </summary>
    public static readonly EventKeyTokens FirstAdViewed = new("FirstAdViewed");
    /// <summary>
    /// The counter of this key is the number of ads viewed so far. LogAdViewed looks that number up
    /// to find a milestone in RewardedAd.
    /// </summary>
    public static readonly EventKeyTokens AdViewed = new("AdViewed", FriendnetEvents.ContentView);
    public static readonly EventKeyTokens PushNotificationTapped = new("push_notification_tapped");
    public static readonly EventKeyTokens NoAdsBought = new("NoAdsBought");
    public static readonly EventKeyTokens PreWelcomeScreen = new("PreWelcomeScreen");
    public static readonly EventKeyTokens SkillCryptoBooster = new("skill_crypto_boost");
    public static readonly EventKeyTokens BlockedButtonPressed = new("BlockedButtonPressed");
    /// <summary>
    /// LogPlayerPassport returns early once this has been counted, whether it was called by
    /// LogLounch or directly.
    /// </summary>
    public static readonly EventKeyTokens PlayerPassport = new("player_passport");
    public static readonly EventKeyTokens QuestStarted = new("quest_started");
    public static readonly EventKeyTokens QuestCompleted = new("quest_completed");
    public static readonly EventKeyTokens QuestRewardCollected = new("quest_reward_collected");
    public static readonly EventKeyTokens SaveReset = new("save_reset");
    public static readonly EventKeyTokens IncomeCryptoBoost = new("income_crypto_boost");
    /// <summary>
    /// Counted separately for each kind of skip, under this key, an underscore and the
    /// TimeSkipType, as in "time_travel_activated_Ad". WithCommonParameters reports the Ad and
    /// Cryptal counters with other events too, so a changed key would set both totals back to zero.
    /// </summary>
    public static readonly EventKeyTokens TimeTravel = new("time_travel_activated");
    public static readonly EventKeyTokens AdChargesPurchased = new("crypto_views_bought");
    public static readonly EventKeyTokens AdChargesAtZero = new("adcounter_at_0");
    public static readonly EventKeyTokens WoolbookOpened = new("woolsnap_opened");
    public static readonly EventKeyTokens AchievementCompleted = new("achievement_triggered");
    public static readonly EventKeyTokens DocOfferClosed = new("doc_special_offer");
    public static readonly EventKeyTokens StoryAppeared = new("story_appeared");
    public static readonly EventKeyTokens StoryViewed = new("story_viewed");
    public static readonly EventKeyTokens StoryOptionSelected = new("story_option_selected");
    /// <summary>
    /// The key lacks the final "d" of the field's name. Its counter supplies the event's isFirst
    /// parameter.
    /// </summary>
    public static readonly EventKeyTokens TrafficSourceChanged = new("TrafficSourceChange");
    public static readonly EventKeyTokens RatePopup = new("rate_popup");

    // The trailing spaces are part of the keys.
    public static class CrossPromo
    {
        /// <summary>
        /// The counter that IsFirst checks is stored under the key with its trailing space, so
        /// trimming the key would let the event go out again.
        /// </summary>
        public static readonly EventKeyTokens DeeplinkInstall = new("cross_promo_receiver_deeplink_install ");
        /// <summary>
        /// Unlike its neighbours, this key has no trailing space.
        /// </summary>
        public static readonly EventKeyTokens FromOtherTargetReached = new("cross_promo_receiver_from_other_target_reached");
        public static readonly EventKeyTokens Show = new("cross_promo_supplier_show ");
        public static readonly EventKeyTokens Click = new("cross_promo_supplier_click ");
        public static readonly EventKeyTokens Rewarded = new("cross_promo_supplier_rewarded ");
        public static readonly EventKeyTokens RewardedLong = new("cross_promo_supplier_rewarded_long ");
    }

    /// <summary>
    /// AdMilestones chooses the Viewed tokens, and the number in each name equals the count of
    /// AdViewed at which it is sent. A new milestone needs both a token here and an entry there.
    /// </summary>
    public static class RewardedAd
    {
        public static readonly EventKeyTokens Loading = new("rewardedAdLoading");
        public static readonly EventKeyTokens Viewed_5 = new("rewardedAd_viewed_5");
        public static readonly EventKeyTokens Viewed_10 = new("rewardedAd_viewed_10");
        public static readonly EventKeyTokens Viewed_15 = new("rewardedAd_viewed_15");
        public static readonly EventKeyTokens Viewed_25 = new("rewardedAd_viewed_25");
        public static readonly EventKeyTokens Viewed_30 = new("rewardedAd_viewed_30");
        public static readonly EventKeyTokens Viewed_50 = new("rewardedAd_viewed_50");
    }

    /// <summary>
    /// Sent with the product's details as ordinary parameters. It is separate from the purchase
    /// that LogInAppPurchase hands to the sinks without a token.
    /// </summary>
    public static class Purchase
    {
        public static readonly EventKeyTokens Completed = new("PurchaseCompleted");
    }

    /// <summary>
    /// SendInvestment counts these under the id of the goal instead of their keys, so CountOf with
    /// one of these keys does not tell how often the event was sent.
    /// </summary>
    public static class InvestmentGoal
    {
        public static readonly EventKeyTokens Accepted = new("investment_goal_accepted");
        public static readonly EventKeyTokens TimerExpedited = new("investment_goal_timer_expedited");
        public static readonly EventKeyTokens RewardCollected = new("investment_goal_reward_collected");
    }

    public static class Drone
    {
        public static readonly EventKeyTokens Appeared = new("drone_offer_appear");
        public static readonly EventKeyTokens Disappeared = new("drone_offer_disappear");
        public static readonly EventKeyTokens WindowOpened = new("drone_offer_tapped");
        public static readonly EventKeyTokens OfferClicked = new("drone_offer_view_clicked");
        public static readonly EventKeyTokens OfferEndgame = new("drone_offer_endgame");
    }
}
