/*
 * Reports purchases, ads, cross promotion and drone offers. The methods turn their arguments into
 * named parameters and pass them to Send, which counts the event before it reaches the sinks. Some
 * events depend on those counters: first-time events need a count of zero, and ad milestones need
 * an exact number. The order of check and send therefore matters.
 */
using static Game.Analytics.AnalyticKeys;
using Promo = Game.Analytics.AnalyticKeys.CrossPromo;

namespace Game.Analytics;

public sealed partial class AnalyticService
{
    /// <summary>
    /// Keyed by the total number of viewed ads. Numbers between the entries, such as 6 or 20, send
    /// no milestone.
    /// </summary>
    private static readonly Dictionary<int, EventKeyTokens> AdMilestones = new()
    {
        [5] = RewardedAd.Viewed_5,
        [10] = RewardedAd.Viewed_10,
        [15] = RewardedAd.Viewed_15,
        [25] = RewardedAd.Viewed_25,
        [30] = RewardedAd.Viewed_30,
        [50] = RewardedAd.Viewed_50,
    };

    /// <summary>
    /// The purchase goes straight to the sinks, so it is neither counted nor emitted by Sent, and
    /// the common parameters must be added here. Only the first-purchase event takes the usual
    /// path.
    /// </summary>
    public void LogInAppPurchase(AnalyticIapProduct product)
    {
        if (IsFirst(First_InAppPurchase)) Send(First_InAppPurchase);
        sinks.SendPurchase(product, WithCommonParameters([]));
    }

    public void LogPurchaseCompleted(AnalyticIapProduct product) => Send(Purchase.Completed, product.ToDictionary());

    public void LogAdViewed(string? contentType, int adChargesLeft)
    {
        var parameters = EventParameters.Of(("ContentType", string.IsNullOrEmpty(contentType) ? "HasNotInfo" : contentType));
        // Must come before AdViewed is sent, so that the first-time event precedes the regular
        // one. It lacks RVAttemptsLeft, which With adds to a copy afterwards.
        if (IsFirst(FirstAdViewed)) Send(FirstAdViewed, parameters);
        parameters = parameters.With(("RVAttemptsLeft", adChargesLeft));
        Send(AdViewed, parameters);
        // Send has already counted this ad. On the fifth view the counter goes from 4 to 5, and
        // Viewed_5 follows AdViewed.
        if (AdMilestones.TryGetValue(CountOf(AdViewed.KEY), out var milestone)) Send(milestone, parameters);
    }

    public void LogRewardedAdLoading() => Send(RewardedAd.Loading);
    public void LogAdCounterAtZero() => Send(AdChargesAtZero);

    /// <summary>
    /// A missing content type is sent as an empty string here, not as "HasNotInfo" as in
    /// LogAdViewed.
    /// </summary>
    public void LogNoAdsBought(string? contentType, int adChargesLeft) =>
        Send(NoAdsBought, ("ContentType", contentType), ("RVAttemptsLeft", adChargesLeft));

    /// <summary>
    /// RVAttemptsLeft holds the charges from before the purchase, so the bought ones are not
    /// included.
    /// </summary>
    public void LogCryptoViewsBought(int adChargesBeforePurchase, int cryptalsBalance) =>
        Send(AdChargesPurchased, ("CryptoBalance", cryptalsBalance), ("RVAttemptsLeft", adChargesBeforePurchase));

    public void OnCrossPromoShow(string id, string triggerId) => Send(Promo.Show, ("id", id), ("triggerID", triggerId));
    public void OnCrossPromoClick(string id) => Send(Promo.Click, ("id", id));
    public void OnCrossPromoRewarded(string id, string rewardId) => Send(Promo.Rewarded, ("id", id), ("rewardId", rewardId));
    public void OnCrossPromoRewardedLong(string id, string rewardId) => Send(Promo.RewardedLong, ("id", id), ("rewardId", rewardId));
    public void FromOtherTargetReached(string deeplink) => Send(Promo.FromOtherTargetReached, ("id", deeplink));

    /// <summary>
    /// Does nothing once the event has been counted, even for another link.
    /// </summary>
    public void OnCrossPromoDeeplinkInstall(string deeplink, string type)
    {
        if (IsFirst(Promo.DeeplinkInstall)) Send(Promo.DeeplinkInstall, ("id", deeplink), ("DeepLinkInstall", type));
    }

    public void LogDroneAppeared(DroneOfferType type) => Send(Drone.Appeared, ("offerType", type));
    public void LogDroneDisappeared(DroneOfferType type) => Send(Drone.Disappeared, ("offerType", type));
    public void LogDroneWindowOpened(DroneOfferType type, int result) => Send(Drone.WindowOpened, ("offerType", type), ("result", result));

    public void LogDroneOfferClicked(DroneOfferType type, double secondsLeft, int result) =>
        Send(Drone.OfferClicked, ("offerType", type), ("timeLeft", secondsLeft), ("result", result));

    public void LogDroneOfferEndgame(DroneOfferType type, int droneHP, int wins, int tapped) =>
        Send(Drone.OfferEndgame, ("offerType", type), ("droneHP", droneHP), ("wins", wins), ("tapped", tapped));
}
