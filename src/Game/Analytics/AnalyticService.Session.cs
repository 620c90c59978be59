/*
 * Reports the start of the program, the player's environment, the state before the welcome screen
 * and where the player came from. LogLounch is the entry point of a run and sends the passport
 * first if the launch event has never been counted. Common parameters are added later, in
 * CountAndSend, and replace parameters of the same name.
 */
using System.Globalization;
using static Game.Analytics.AnalyticKeys;

namespace Game.Analytics;

public sealed partial class AnalyticService
{
    public void LogLounch()
    {
        // Must run before Send, which counts the launch and so makes IsFirstLaunch false.
        if (IsFirstLaunch) LogPlayerPassport();
        Send(AppLounch, ("appVer", CurrentBundleVersion.App));
    }

    public void LogPlayerPassport()
    {
        // Also guards direct calls, since the method is public.
        if (!IsFirst(PlayerPassport)) return;
        // The offset is the one in force now, daylight saving included, in whole minutes: two
        // hours ahead of UTC gives "+120".
        var zone = Clock.Zone;
        var passport = EventParameters.Of(
            // The servers expect a plus sign even before a negative offset, as in "+-300".
            ("timeZone", FormattableString.Invariant($"+{(int)zone.GetUtcOffset(Clock.UtcNow).TotalMinutes}")),
            ("countryTimeZone", zone.StandardName),
            ("countryCode", TelephonyPlugin.GetCountryCode()),
            ("isDefaultBalance", bool.TrueString),
            ("bundleVersion", CurrentBundleVersion.Version),
            ("appVer", CurrentBundleVersion.App));
        // Lists the parameters before the common ones are added, each followed by a comma and a
        // space.
        var listed = string.Concat(passport.Select(entry => $"{entry.Key}: {entry.Value}, "));
        CustomDebug.Log(DebugLogType.Analytics, $"{PlayerPassport.KEY} event sending with params: {listed}");
        Send(PlayerPassport, passport);
    }

    /// <summary>
    /// Each premium booster becomes a parameter of its own with the value 1, so the number of
    /// parameters varies and a repeated id appears once.
    /// </summary>
    public void LogPreWelcomeScreen(PreWelcomeScreenAnalyticsData data) => Send(PreWelcomeScreen,
    [
        ("MoneyBalance", data.Money),
        ("CrystalsBalance", data.Cryptals),
        ("KnowledgeBalance", data.Knowledge),
        ("RespectBalance", data.Respect),
        ("HealthBalance", data.HealthPercent),
        ("HappinessBalance", data.HappinessPercent),
        ("LevelId", data.Level),
        ("JobId", data.CurrentJob),
        ("RespectBoosterAttire", data.AttireBooster?.ID ?? "none"),
        ("RespectBoosterRide", data.RideBooster?.ID ?? "none"),
        ("RespectBoosterRealEstate", data.EstateBooster?.ID ?? "none"),
        ("Welcome screen appears", data.WelcomeBackShown ? 1 : 0),
        ("RVBalance", data.AdChargesLeft),
        .. data.PremiumBoosters.Select(id => ($"PremiumBoosterAvailable_{id}", (object?)1)),
    ]);

    /// <summary>
    /// Missing texts are sent as empty strings, but a missing cost as "0.0". The isFirst argument
    /// is evaluated before Send counts the event, so it is true the first time.
    /// </summary>
    public void LogTrafficSourceChanged(Attribution attribution) => Send(TrafficSourceChanged,
        ("trafficSource", attribution.TrackerToken),
        ("trafficSourceName", attribution.TrackerName),
        ("network", attribution.Network),
        ("campaign", attribution.Campaign),
        ("adgroup", attribution.Adgroup),
        ("creative", attribution.Creative),
        ("clickLabel", attribution.ClickLabel),
        ("adid", attribution.Adid),
        ("costType", attribution.CostType),
        ("costAmount", attribution.CostAmount?.ToString(CultureInfo.InvariantCulture) ?? "0.0"),
        ("costCurrency", attribution.CostCurrency),
        ("isFirst", IsFirst(TrafficSourceChanged)));

    public void LogSaveReset() => Send(SaveReset);
    public void LogPushNotificationTapped(string id) => Send(PushNotificationTapped, ("id", id));
    public void LogBlockedButtonPressed(string buttonType) => Send(BlockedButtonPressed, ("ButtonId", buttonType));
    public void LogRatePopup(bool rated) => Send(RatePopup, ("option", rated ? "rate" : "close"));
}
