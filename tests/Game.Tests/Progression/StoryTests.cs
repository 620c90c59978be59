using Newtonsoft.Json;

namespace Game.Tests.Progression;

public sealed class StoryTests
{
    [Fact]
    public void A_story_is_announced_paid_for_answered_and_opens_the_next()
    {
        using var game = TestGame.Playing(TestSetup.WithRows("stories", """
            {ID: 'plant', Conditions: [{Type: 'LevelReached', Value: '3'}], Actions: [{
                PriceType: 'Money', PriceValue: 270, StoryUnlockTriggers: ['watered'], Rewards: [{Type: 'RespectReward', Value: 4}],
                BoosterRewards: [{Type: 'MoneyIncomeMult', Value: 1.3, ActiveTime: 7200}]}]},
            {ID: 'growth', Conditions: [{Type: 'TriggerUnlocked', Value: 'watered'}]},
            {ID: 'late', Conditions: [{Type: 'LevelReached', Value: '4'}]}
            """));
        Assert.False(game.Stories.HasNext());
        game.ReachLevel(3);
        NotificationRequest.StoryUnlocked? banner = null;
        using (game.Windows.AddSoftDelayToken(new DelayToken("no other banner")))
            game.RunUntil(() => game.Stories.TryGetNotificationRequest(out banner));
        var story = game.Restart().Stories.GetNext()!;
        Assert.Equal(("plant", story.ID), (story.ID, banner!.Story.ID));
        var water = story.Actions[0];

        game.Money.Set(water.PriceValue - 1);
        Assert.Null(Answer(game, story, water));
        game.Money.Add(1);
        var result = Answer(game, story, water)!;
        Assert.Equal((0, 1), (game.Money.Value, result.Rewards.Count));

        game.Restart(TimeSpan.FromMinutes(80));
        Assert.Equal(["growth"], game.Stories.GetUnlockedStories().Select(next => next.ID));
        Assert.True(game.Boosters.TryGet(result.BoosterRewards[0].State.Id, BoosterType.MoneyIncomeMult, out _));

        game.ResetGame();
        Assert.False(game.Stories.HasNext());
        Assert.False(game.Stories.IsCompleted(story.ID));
    }

    [Theory]
    [InlineData("StoryCompleted", "first")]
    [InlineData("TriggerUnlocked", "door")]
    [InlineData("RespectReached", "4")]
    [InlineData("HealthReachedFraction", "0.8")]
    public void A_story_unlocks_when_its_condition_holds_and_stays_unlocked(string kind, string value)
    {
        var setup = TestSetup.WithRows("stories", $$"""
            {ID: 'second', Conditions: [{Type: '{{kind}}', Value: '{{value}}'}]},
            {ID: 'first', Actions: [{StoryUnlockTriggers: ['door'],
                Rewards: [{Type: 'RespectReward', Value: 4}, {Type: 'HealthReward', Value: 10}]}]}
            """);
        setup.Settings[Const.Settings.Default.DefaultHealth] = 70;
        using var game = TestGame.Playing(setup);
        var first = Assert.Single(game.Stories.GetUnlockedStories());
        Answer(game, first, first.Actions[0]);
        Assert.Equal("second", game.Stories.GetNext()?.ID);

        game.Player.Respect.Value = 0;
        game.Player.HealthStat.Value = 0;
        Assert.Equal("second", game.Restart().Stories.GetNext()?.ID);
    }

    [Theory]
    [InlineData("HealthReachedFraction", "0.8", "health", "80%", true)]
    [InlineData("HappinessReachedFraction", "0.8", "happiness", "80%", false)]
    [InlineData("LevelReached", "5", "level", "5", false)]
    [InlineData("TriggerUnlocked", "door", "health", "", false)]
    public void A_condition_shows_what_it_asks_for(string kind, string value, string sprite, string text, bool isMet)
    {
        using var game = TestGame.Playing();
        game.Player.HealthStat.Fraction = 0.8f;
        game.Player.HappinessStat.Fraction = 0.79f;
        var info = new ConditionJsonPrototype(kind, value).GetInfo();
        Assert.Equal((sprite, text, isMet), (info.ConditionSprite.Name, info.Value, info.IsMet));
        Assert.Equal(isMet ? "success" : "fail", info.IsMetSprite.Name);
    }

    [Theory]
    [InlineData("Telepathy", "1")]
    [InlineData("LevelReached", "soon")]
    public void A_condition_that_cannot_be_read_never_holds(string kind, string value)
    {
        using var game = TestGame.Playing(
            TestSetup.WithRows("stories", $"{{ID: 's', Conditions: [{{Type: '{kind}', Value: '{value}'}}]}}"));
        Assert.False(game.ExpectError(kind).Stories.HasNext());
    }

    [Fact]
    public void A_price_in_money_survives_being_written_without_defaults()
    {
        var settings = new JsonSerializerSettings { DefaultValueHandling = DefaultValueHandling.Ignore };
        var json = JsonConvert.SerializeObject(new StoryActionPrototype { PriceType = OxaStatType.Money }, settings);
        Assert.Equal(OxaStatType.Money, JsonConvert.DeserializeObject<StoryActionPrototype>(json, settings)!.PriceType);
    }

    private static StoryResult? Answer(TestGame game, StoryEventPrototype story, StoryActionPrototype option)
    {
        var results = new List<StoryResult?>();
        game.Stories.StartActionSelectAsync(story, option, results.Add);
        return Assert.Single(results);
    }
}
