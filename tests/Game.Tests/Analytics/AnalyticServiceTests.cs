using System.Globalization;
using Game.Analytics.Sinks;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Analytics;

public sealed class AnalyticServiceTests
{
    private static readonly AnalyticIapProduct Product = new("store.coins.03", "test-1", "USD", 4.99m);

    [Fact]
    public void As_shipped_events_are_counted_across_restarts_and_resets_but_written_nowhere()
    {
        using var game = TestGame.WithoutWindows(new() { Config = BootstrapConfig.Load() with { CheckDataAtStart = false } }).Restart();
        game.ResetGame();
        game.Restart().Close();

        Assert.Contains("\"AppLaunch\":3", game.ReadSave()["AnalyticService/_eventsCount"]);
        Assert.Contains("\"player_passport\":1", game.ReadSave()["AnalyticService/_eventsCount"]);
        Assert.DoesNotContain(Directory.GetFileSystemEntries(game.DataFolder), path => Path.GetFileName(path).Contains("nalytic"));
    }

    [Fact]
    public void Watched_videos_send_the_first_view_and_the_milestones()
    {
        using var game = TestGame.WithoutWindows();
        using var sent = game.Get<AnalyticService>().Sent.ToLiveList();
        for (var view = 0; view < 20; view++) game.Get<IAnalyticService>().LogAdViewed("", 4);

        Assert.Equal(
            [("FirstAdViewed", 0), ("rewardedAd_viewed_5", 6), ("rewardedAd_viewed_10", 12), ("rewardedAd_viewed_15", 18)],
            sent.Select((each, index) => (each.NameForInspector, index)).Where(each => each.NameForInspector != "AdViewed"));
        Assert.Equal("HasNotInfo", sent[0].Parameters["ContentType"]);
        Assert.False(sent[0].Parameters.ContainsKey("RVAttemptsLeft"));
    }

    [Theory]
    [InlineData("de-AT", "AT")]
    [InlineData("zh-Hans-CN", "CN")]
    [InlineData("", "")]
    public void Every_event_ends_in_the_common_parameters(string culture, string country)
    {
        using var game = TestGame.WithoutWindows(new() { World = new WorldOptions { SystemCulture = new CultureInfo(culture) } });
        var analytics = game.Get<AnalyticService>();
        using var sent = analytics.Sent.ToLiveList();
        analytics.LogTimeTravelActivated(TimeSkipType.Ad, 1);
        analytics.LogInvestmentGoalRewardCollected("tea", OxaStatType.Money, InvestRiskRate.High);

        Assert.Equal(
            $"id=tea currency=Money investment=High sessionNumber=1 balanceVer={Const.PlayerPrefs.BalanceName.GetValue()} deviceOS=other "
            + $"RVTimeTravelActivated=1 CryptallsTimeTravelActivated=0 countryCode={country} JobId=0",
            string.Join(' ', sent[1].Parameters.Select(entry => $"{entry.Key}={entry.Value}")));
        Assert.Equal(1, analytics.CountOf("tea"));
        Assert.Equal(0, game.CountOf(AnalyticKeys.InvestmentGoal.RewardCollected));
    }

    [Fact]
    public void Each_outside_service_gets_events_and_purchases_in_its_own_form()
    {
        var config = new TestSetup().Config with { AttributionAnalytic = true, SkylineAnalytics = true, FriendnetAnalytic = true };
        using var game = TestGame.WithoutWindows(new() { Config = config });
        var analytics = game.Get<IAnalyticService>();
        analytics.LogCharLevelGained(7);
        analytics.LogInAppPurchase(Product);

        var attribution = Written(game.Get<LocalAttribution>());
        Assert.Contains(attribution, each => (string?)each["Token"] == AnalyticKeys.AppLounch.Attribution_TOKEN);
        Assert.Equal("7", (string?)attribution[^3]["CallbackParameters"]!["Level"]);
        Assert.Equal(4.99f, (double)attribution[^1]["Revenue"]!);

        var skyline = Written(game.Get<LocalSkyline>());
        Assert.Equal(JTokenType.String, skyline[^3]["Parameters"]!["Level"]!.Type);
        Assert.Equal(4.99, (double)skyline[^1]["Parameters"]!["price"]!);

        Assert.Equal(
            [FriendnetEvents.LevelAchieved, "CharLevelGained", "first_product_purchased", "purchase"],
            Written(game.Get<LocalFriendnet>())[^4..].Select(each => (string?)each["Name"]));
    }

    [Fact]
    public void A_sink_that_fails_or_meddles_disturbs_neither_the_next_sink_nor_the_purchase()
    {
        using var game = TestGame.WithoutWindows(new() { Config = new TestSetup().Config with { FriendnetAnalytic = true } });
        game.Get<AnalyticSinks>().Add(new BrokenSink());
        game.Get<AnalyticSinks>().Add(game.Get<FriendnetAnalyticImplementation>());
        game.ExpectError("out of order").Buy("iap.offer.6");

        Assert.True(game.Get<IAdService>().NoAdsBought);
        Assert.Equal("store.offer.6", (string?)Written(game.Get<LocalFriendnet>())[^1]["Parameters"]!["id"]);
    }

    [Fact]
    public void Links_and_campaigns_that_the_attribution_service_names_are_read()
    {
        var attribution = new ScriptedAttribution();
        using var game = TestGame.WithoutWindows(new() { Services = services => services.Use<IAttributionSdk>(attribution) });
        using var sent = game.Get<AnalyticService>().Sent.Where(each => each.NameForInspector == "TrafficSourceChange").ToLiveList();
        game.ExpectError("Receiver.Conditions == null");

        attribution.Open("game://open?crosspromo=unknown");
        attribution.Change(new Attribution { Campaign = "spring&crosspromo=later" });
        attribution.Change(new Attribution { CostAmount = 1.5 });
        game.Run(1.1);

        Assert.Equal(["True 0.0", "False 1.5"], sent.Select(each => $"{each.Parameters["isFirst"]} {each.Parameters["costAmount"]}"));
        Assert.Equal(("unknown", DeeplinkType.Install), (CrossPromoDeeplinkManager.DeepLinkId, CrossPromoDeeplinkManager.DeeplinkType));
    }

    [Theory]
    [InlineData(-5, "> 1 w")]
    [InlineData(59.9, "0-60 sec")]
    [InlineData(60, "1-5 min")]
    [InlineData(6 * 86400, "7-11 d")]
    [InlineData(11 * 86400, "> 1 w")]
    public void Spans_fall_into_buckets(double seconds, string mark) =>
        Assert.Equal(mark, AnalyticUtils.ToTextMark(TimeSpan.FromSeconds(seconds)));

    [Fact]
    public void Less_than_no_seconds_are_none_and_small_places_have_names()
    {
        Assert.Equal("0-60 sec", AnalyticUtils.ToTextMark(-5L));
        Assert.Equal(["0", "First", "Tenth", "11"], new[] { 0, 1, 10, 11 }.Select(AnalyticUtils.ToOrdinalNumber));
    }

    private static List<JToken> Written(LocalEventFile file) =>
        [.. File.ReadLines(file.FilePath).Select(line => JObject.Parse(line)["Event"]!)];

    private sealed class ScriptedAttribution : IAttributionSdk
    {
        public Action<string> Open { get; private set; } = null!;
        public Action<Attribution> Change { get; private set; } = null!;

        public void Start(Action<string> onDeferredDeeplink, Action<Attribution> onAttributionChanged) =>
            (Open, Change) = (onDeferredDeeplink, onAttributionChanged);

        public void Track(AttributionEvent attributionEvent) { }
    }

    private sealed class BrokenSink : IAnalyticImplementation
    {
        public void SimpleEvent(string eventName, EventParameters parameters)
        {
            parameters.Clear();
            throw new IOException("out of order");
        }

        public void LogInAppPurchase(AnalyticIapProduct product, EventParameters parameters) => SimpleEvent("", parameters);
    }
}
