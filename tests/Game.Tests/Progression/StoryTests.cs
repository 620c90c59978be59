using Newtonsoft.Json;
using static Game.Tests.Driving.ProgressionDriving;

namespace Game.Tests.Progression;

public class StoryTests
{
    [Fact]
    public void A_story_is_announced_paid_for_answered_and_opens_the_next()
    {
        using var game = TestGame.Playing(WithoutAchievements());
        Assert.False(Stories(game).HasNext());
        game.ReachLevel(3);
        NotificationRequest.StoryUnlocked? banner = null;
        game.RunUntil(() => Stories(game).TryGetNotificationRequest(out banner));
        var story = Stories(game.Restart()).GetNext()!;
        Assert.Equal(("story.it.leafmealone", story.ID), (story.ID, banner!.Story.ID));
        var water = story.Actions[0];

        game.Money.Set(water.PriceValue - 1);
        Assert.Null(Answer(game, story, water));
        game.Money.Add(1);
        var result = Answer(game, story, water)!;
        Assert.Equal((0, 3), (game.Money.Value, result.Rewards.Count));

        game.Restart(TimeSpan.FromMinutes(80));
        Assert.Equal(["story.it.growth"], Stories(game).GetUnlockedStories().Select(next => next.ID));
        Assert.True(game.Get<IBoosterService>().TryGet(result.BoosterRewards[0].State.Id, BoosterType.MoneyIncomeMult, out _));

        game.ResetGame();
        Assert.False(Stories(game).HasNext() || Stories(game).IsCompleted(story.ID));
    }

    [Theory]
    [InlineData("StoryCompleted", "first")]
    [InlineData("TriggerUnlocked", "door")]
    [InlineData("RespectReached", "4")]
    [InlineData("HealthReachedFraction", "0.8")]
    public void A_story_unlocks_when_its_condition_holds_and_stays_unlocked(string kind, string value)
    {
        using var game = TestGame.Playing(With("stories", $$"""
            {ID: 'second', Conditions: [{Type: '{{kind}}', Value: '{{value}}'}]},
            {ID: 'first', Actions: [{StoryUnlockTriggers: ['door'],
                Rewards: [{Type: 'RespectReward', Value: 4}, {Type: 'HealthReward', Value: 10}]}]}
            """));
        var first = Assert.Single(Stories(game).GetUnlockedStories());
        Answer(game, first, first.Actions[0]);
        Assert.Equal("second", Stories(game).GetNext()?.ID);

        game.Player.Respect.Value = game.Player.HealthStat.Value = 0;
        Assert.Equal("second", Stories(game.Restart()).GetNext()?.ID);
    }

    [Theory]
    [InlineData("Telepathy", "1")]
    [InlineData("LevelReached", "soon")]
    public void A_condition_that_cannot_be_read_never_holds(string kind, string value)
    {
        using var game = TestGame.Playing(With("stories", $"{{ID: 's', Conditions: [{{Type: '{kind}', Value: '{value}'}}]}}"));
        Assert.False(Stories(game.ExpectError(kind)).HasNext());
    }

    [Fact]
    public void A_price_in_money_survives_being_written_without_defaults()
    {
        var settings = new JsonSerializerSettings { DefaultValueHandling = DefaultValueHandling.Ignore };
        string json = JsonConvert.SerializeObject(new StoryActionPrototype { PriceType = OxaStatType.Money }, settings);
        Assert.Equal(OxaStatType.Money, JsonConvert.DeserializeObject<StoryActionPrototype>(json, settings)!.PriceType);
    }

    private static IStoriesService Stories(TestGame game) => game.Get<IStoriesService>();

    private static StoryResult? Answer(TestGame game, StoryEventPrototype story, StoryActionPrototype option)
    {
        List<StoryResult?> results = [];
        Stories(game).StartActionSelectAsync(story, option, results.Add);
        return Assert.Single(results);
    }
}
