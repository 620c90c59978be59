using Game.Screens.Features.Drones;
using Game.Screens.Features.TimeSkip;

namespace Game.Tests.Progression;

/// <summary>What is done in the windows reaches the achievements and the analytics, each deed once and nowhere else.</summary>
public sealed class AchievementSourceTests
{
    private static readonly string[] CountingKinds =
    [
        nameof(ViewXAds), nameof(BuyXRVWithCryptals), nameof(CallDocXTimes), nameof(CatchXDrones), nameof(BuyXPremiumBoosters),
        nameof(BuyXIaP), nameof(UseXHealthBoosters), nameof(UseXHappinessBoosters), nameof(CompleteXQuests), nameof(CompleteXGoals),
        nameof(CompleteXGoalsViaRV), nameof(RefreshGoalsXTimes), nameof(SuccessInvestmentXTimes), nameof(FailInvestmentsXtimes),
        nameof(CompleteXInvestmentsViaRV),
    ];

    [Fact]
    public void Only_the_video_that_ends_a_goal_counts_as_finishing_it()
    {
        using var game = Play("quest", """
            {ID: 'g', Name: 'goal.it.searchforaleftsock', QuestType: 'TimerQuest', CharLevel: 1, GoalProbs: 1, Tier: 1, Goal: 480,
             Rewards: [{Type: 'MoneyReward', Value: 1}]}
            """);

        game.Choose("Goals", "NewGoals").WatchVideo(toTheEnd: false).Choose("NewGoals").WatchVideo();
        game.Choose("Start", "SpeedUp").WatchVideo().Choose("SpeedUp").WatchVideo().Choose("Claim");

        Assert.Equal("ViewXAds 3, CompleteXGoals 1, CompleteXGoalsViaRV 1, RefreshGoalsXTimes 1", Counted(game.Restart()));
        Assert.Equal(
            [1, 1, 2, 1],
            Sent(game, AnalyticKeys.GoalListResetManually, AnalyticKeys.GoalAccepted, AnalyticKeys.GoalTimerExpedited,
                AnalyticKeys.GoalRewardCollected));
    }

    [Fact]
    public void Investments_count_as_won_lost_and_rushed()
    {
        using var game = Play("invests", """
            {ID: 'coins', InvestType: 'MoneyInvestState', Name: 'invest.it.glass_hammers.name', Invests: [
             {RiskRate: 'Low', Fraction: 0.1, SuccessChance: 0, TimeSeconds: 480, RewardMultiplier: 2,
              InvestCostPrototypes: [{Type: 'MoneyCost', Value: 1}]}]}
            """);
        game.Player.Level.Set(3);
        game.Money.Set(1000);

        // The first investment of a game is always won.
        game.Choose("Goals", "InvestmentsTab", "Invest");
        game.Choose("Invest").WatchVideo().Choose("Invest").WatchVideo().Choose("Invest").Run(3);
        Assert.Equal("ViewXAds 2, SuccessInvestmentXTimes 1, CompleteXInvestmentsViaRV 1", Counted(game));

        game.Choose("Invest").Restart(TimeSpan.FromMinutes(9)).Run(2);
        game.Open(ViewType.MainMenuWindowView, clearStack: true).Choose("Goals", "Invest").Run(3);
        Assert.Equal("ViewXAds 2, SuccessInvestmentXTimes 1, FailInvestmentsXtimes 1, CompleteXInvestmentsViaRV 1", Counted(game));
    }

    [Fact]
    public void A_nap_and_a_refill_of_several_videos_count_once_each()
    {
        using var game = Play();
        game.UseVideosUp();
        game.Crystals.Set(1000);

        game.Choose("Videos", "Refill").Escape();
        game.Open(new BackToTheFuturePopupView.Data { InitiatedByPlayerInput = false }).Choose("SkipForCrystals").Run(5);

        Assert.Equal("BuyXRVWithCryptals 1, CallDocXTimes 1", Counted(game));
        Assert.Equal([1, 1, 1], Sent(game, AnalyticKeys.AdChargesAtZero, AnalyticKeys.AdChargesPurchased, AnalyticKeys.DocOfferClosed));
    }

    [Theory]
    [InlineData(DroneOfferType.HealthBooster, "CatchXDrones 1, UseXHealthBoosters 1")]
    [InlineData(DroneOfferType.HappinessBooster, "CatchXDrones 1, UseXHappinessBoosters 1")]
    [InlineData(DroneOfferType.PremiumBooster, "CatchXDrones 1, BuyXPremiumBoosters 1, BuyXIaP 1")]
    public void A_drone_counts_when_its_offer_is_taken_and_so_does_what_it_brought(DroneOfferType type, string counted)
    {
        using var game = Play(job: "2");
        game.Crystals.Set(1e6);
        game.Get<DroneService>().TryForceStartDrone(type);

        game.Open(new DroneWindowView.Data(game.Get<IDroneService>().FlyingDroneInfo));
        Assert.Equal("", Counted(game));
        game.Choose("Take");

        Assert.Equal(counted, Counted(game));
    }

    [Fact]
    public void A_task_counts_when_it_is_collected()
    {
        using var game = Play();
        game.TakeNextJob();
        Assert.Equal("", Counted(game));

        game.Choose("Collect").Run(2);

        Assert.Equal("CompleteXQuests 1", Counted(game));
        Assert.Equal([2, 1, 1], Sent(game, AnalyticKeys.QuestStarted, AnalyticKeys.QuestCompleted, AnalyticKeys.QuestRewardCollected));
    }

    [Fact]
    public void The_first_tutorial_is_reported_once_and_brings_its_follower()
    {
        using var game = TestGame.Start();
        var player = new Newcomer(game);
        var follower = game.Achievements.AllEvents.Values.OfType<TutorialXCompleted>().Single();
        player.Reach(RowIds.Tutorials.Opening);

        Assert.All(player.Follow(), _ => Assert.False(follower.IsCompleted));

        Assert.True(follower.IsCompleted);
        Assert.Equal(1, game.CountOf(AnalyticKeys.TutorialCompleted));
    }

    private static TestGame Play(string table = "stories", string rows = "", string? job = null)
    {
        var setup = TestSetup.WithRows(table, rows);
        var followers = CountingKinds.Select(kind => $"{{ID: '{kind}', Type: '{kind}', Value: 99}}");
        setup.Tables["achievements"] = $"[{string.Join(',', followers)}]";
        setup.Settings[Const.Settings.NumberOfGoals] = 1;
        if (job is not null) setup.InJob(job);
        return TestGame.AtHome(setup);
    }

    private static string Counted(TestGame game) => string.Join(", ", game.Achievements.AllEvents
        .Where(entry => entry.Value.Progress > 0).Select(entry => $"{entry.Key} {entry.Value.Progress}"));

    private static IEnumerable<int> Sent(TestGame game, params EventKeyTokens[] events) => events.Select(each => game.CountOf(each));
}
