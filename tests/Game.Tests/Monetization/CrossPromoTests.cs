using Game.Screens.Features.CrossPromotion;

namespace Game.Tests.Monetization;

public sealed class CrossPromoTests
{
    private const string Link = "https://example.com/other";

    [Fact]
    public void An_accepted_offer_opens_its_link_and_pays_each_reward_once_when_it_is_due()
    {
        using var game = WithOffers(Offer("other"));
        var crystals = game.Crystals.Value;
        Assert.Equal("other", Offered(game));
        game.Get<ICrossPromoService>().ActivateCrossPromo();
        Assert.Equal([new Uri(Link)], game.OpenedLinks);
        game.Run(59);
        Assert.Equal(crystals, Collect(game));

        game.Run(3);
        Assert.Equal(crystals + 5, Collect(game));
        Assert.Equal(crystals + 5, Collect(game.Restart()));
        Assert.Equal(crystals + 25, Collect(game.Restart(after: TimeSpan.FromHours(1))));

        Assert.Null(Offered(game.Restart()));
        Assert.Equal(crystals + 25, Collect(game));
        Assert.Equal((1, 1), (game.CountOf(AnalyticKeys.CrossPromo.Rewarded), game.CountOf(AnalyticKeys.CrossPromo.RewardedLong)));
    }

    [Fact]
    public void Offers_come_by_priority_when_their_conditions_hold_and_a_declined_one_never_returns()
    {
        using var game = WithOffers(
            Offer("second", priority: 2), Offer("too early", level: 9), Offer("broken", condition: "Nonsense"), Offer("first", 1));
        game.ExpectError("Nonsense");
        game.RecordedWindows.Show(ViewType.ShopWindowView);
        Assert.Null(Offered(game));
        game.RecordedWindows.Hide(ViewType.ShopWindowView);

        Assert.Equal("first", Offered(game));
        game.Get<ICrossPromoService>().Supplier.Complete();
        game.Await(game.Get<CrossPromoService>().Reset());
        Assert.Equal("second", Offered(game.Restart()));
    }

    [Fact]
    public void Each_condition_watches_its_own_kind_of_progress()
    {
        using var game = TestGame.WithoutWindows();
        AssertTurnsTrue("NewWorkCondition", null, game.TakeNextJob);
        AssertTurnsTrue("WorkLevelCondition", game.Jobs.GetNextJob()!.ID, game.TakeNextJob);
        AssertTurnsTrue("LevelMoreOrEqualCondition", 5, () => game.ReachLevel(5));
        AssertTurnsTrue("AdsWatchedMoreOrEqualCondition", 1L, () =>
        {
            game.UnlockNoAds();
            game.Get<IAdService>().TryShowAdVideoAndGiveReward(AdPlacement.TimeSkip, null);
            game.Step(2);
        });
        AssertTurnsTrue("SessionMoreOrEqualCondition", "2", () => game.Restart(after: TimeSpan.FromHours(1)));

        void AssertTurnsTrue(string type, object? value, Action progress)
        {
            bool Holds() => new CrossPromo.ConditionPrototypeBase(type, value).Create().CheckCondition();
            Assert.False(Holds(), type);
            progress();
            Assert.True(Holds(), type);
        }
    }

    [Theory]
    [InlineData("file:///bin/sh")]
    [InlineData("mailto:somebody@example.com")]
    public void Only_web_links_are_opened(string link)
    {
        using var game = WithOffers(Offer("other", link: link));
        Offered(game);
        game.ExpectError("is not opened").Get<ICrossPromoService>().ActivateCrossPromo();
        Assert.Empty(game.OpenedLinks);
    }

    [Fact]
    public void An_incoming_link_reports_its_target_once_and_pays_nothing()
    {
        using var game = TestGame.WithoutWindows(new()
        {
            World = new WorldOptions { LaunchUrl = "nothing://open?from=other&crosspromo=bizlark_1&x=1" },
            Settings =
            {
                [Const.Settings.CrossPromo.ReceiverPrototypes] = """
                    [{"Id": "bizlark_1", "Conditions": [{"Type": "LevelMoreOrEqualCondition", "Value": 2}],
                      "Rewards": [{"Type": "CryptalsReward", "Value": 50}]}]
                    """,
            },
        });
        (int, int) Reports() =>
            (game.CountOf(AnalyticKeys.CrossPromo.DeeplinkInstall), game.CountOf(AnalyticKeys.CrossPromo.FromOtherTargetReached));
        Collect(game);
        Assert.Equal((1, 0), Reports());

        game.ReachLevel(2);
        var crystals = game.Crystals.Value;
        Collect(game);
        Assert.Equal(crystals, Collect(game.Restart()));
        Assert.Equal((1, 1), Reports());
    }

    [Theory]
    [InlineData("a?crosspromo=one=x&crosspromo=two", DeeplinkType.ReattributionInstalled, "one", DeeplinkType.ReattributionInstalled)]
    [InlineData("a?crosspromo=one", DeeplinkType.Install, "one", DeeplinkType.Install)]
    [InlineData("a?other=one", DeeplinkType.ReattributionNotInstalled, "later", DeeplinkType.ReattributionNotInstalled)]
    [InlineData("a?crosspromo", DeeplinkType.Install, "later", DeeplinkType.Install)]
    public void The_first_id_stays_while_a_later_link_may_change_its_type(
        string first, DeeplinkType laterType, string id, DeeplinkType type)
    {
        using var world = new World();
        CrossPromoDeeplinkManager.OnSimpleDeeplinkActivated(first);
        CrossPromoDeeplinkManager.ParseDeeplink("crosspromo=later", laterType);
        CrossPromoDeeplinkManager.OnSimpleDeeplinkActivated("crosspromo=last");
        Assert.Equal((id, type), (CrossPromoDeeplinkManager.DeepLinkId, CrossPromoDeeplinkManager.DeeplinkType));
    }

    [Fact]
    public void The_log_shows_only_the_id_of_a_link()
    {
        using var world = new World();
        var log = new List<string>();
        Log.Received += entry => log.Add(entry.Message);
        CrossPromoDeeplinkManager.OnSimpleDeeplinkActivated("game://start?token=secret&crosspromo");
        CrossPromoDeeplinkManager.OnDeferredDeeplinkCallback("game://start?crosspromo=one&token=secret");
        CrossPromoDeeplinkManager.ReAttributionCallback(new() { Campaign = "token=secret" });
        new WebLink("mailto:me?body=secret").Open();
        Assert.Equal(5, log.Count);
        Assert.Contains("crosspromo=one", log[2]);
        Assert.DoesNotContain(log, line => line.Contains("secret"));
    }

    private static TestGame WithOffers(params string[] offers) => TestGame.WithoutWindows(new()
    {
        Settings = { [Const.Settings.CrossPromo.SupplierPrototypes] = $"[{string.Join(',', offers)}]" },
    });

    private static string Offer(
        string id, int priority = 0, int level = 1, string condition = "LevelMoreOrEqualCondition", string link = Link) => $$$"""
        {"Id": "{{{id}}}", "GameName": "{{{id}}} game", "Priority": {{{priority}}}, "SupplierUrl": "{{{link}}}",
         "Conditions": [{"Type": "{{{condition}}}", "Value": {{{level}}}}],
         "Rewards": [
           {"Id": "{{{id}}}.1", "RewardType": "Install", "Reward": {"Type": "CryptalsReward", "Value": 5},
            "Condition": {"Type": "TimeFromActivateCondition", "Value": "60"}},
           {"Id": "{{{id}}}.2", "RewardType": 1, "Reward": {"Type": "CryptalsReward", "Value": 20},
            "Condition": {"Type": "TimeFromActivateCondition", "Value": 3600}}]}
        """;

    private static string? Offered(TestGame game)
    {
        game.RecordedWindows.Popups.Clear();
        game.Run(2);
        return (game.RecordedWindows.LastData as CrossPromoSupplierView.Data)?.Supplier.Prototype.Id;
    }

    /// <summary>Collects rewards like the main screen, but calls each payment twice. Returns the player's crystals.</summary>
    private static double Collect(TestGame game)
    {
        game.Run(1.1);
        while (game.Get<ICrossPromoService>().TryGetReward(out var pay)) (pay + pay)();
        return game.Crystals.Value;
    }
}
