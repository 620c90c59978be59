using static Game.Tests.Driving.ProgressionDriving;

namespace Game.Tests.Progression;

public class GoalTests
{
    private const string HourGoal =
        "{ID: 'hour', QuestType: 'TimerQuest', Goal: 3600, CharLevel: 1, GoalProbs: 1, Rewards: [{Type: 'CryptalsReward', Value: 4}]}";

    [Fact]
    public void A_shipped_goal_is_drawn_started_sped_up_and_paid_once_with_a_restart_at_every_point()
    {
        using var game = TestGame.Playing(WithoutAchievements());
        game.Get<IGameEventsService>().Invoke(GameEventType.generateTutorialGoals);
        string[] drawn = [.. Goals(game).Quests.Select(goal => goal.Prototype.ID).Order()];
        Assert.Equal(drawn, Goals(game.Restart()).Quests.Select(goal => goal.Prototype.ID).Order());
        QuestBase Sandwich() => Goals(game).Quests.First(goal => goal.Prototype.ID == "goal.it.inventasandwich");

        Assert.False(Sandwich().CanStart());
        game.TakeNextJob();
        game.Get<ISkillService>().BuySkill(Sandwich().Prototype.SkillRequiredId, bypassPrice: true);
        Assert.True(Sandwich().CanStart());
        Sandwich().Start();
        game.Restart();
        Goals(game).SpeedUp(Sandwich());
        game.Restart();
        Assert.InRange(Sandwich().ProgressFraction, 0.5, 0.55);
        game.Restart(TimeSpan.FromSeconds(Sandwich().Goal / 2)).Run(2);
        game.Restart();

        var sandwich = Sandwich();
        double knowledge = game.Player.Knowledge.Value;
        Goals(game).Claim(sandwich, 2);
        Goals(game.ExpectError("is not completed")).Claim(sandwich);
        game.Restart();
        double pay = sandwich.GetRewards().Single(reward => reward.Type == nameof(KnowledgeReward)).Value.ConvertTo().Double();
        Assert.Equal(knowledge + 2 * pay, game.Player.Knowledge.Value);
        Assert.Equal([QuestState.Closed, QuestState.Closed, QuestState.Closed], Goals(game).Quests.Select(goal => goal.State.Value));
        Assert.Equal(Goals(game).Quests.OrderByDescending(goal => goal.Prototype.Tier), Goals(game).Quests);
    }

    [Fact]
    public void Three_speed_ups_halve_the_wait_and_the_fourth_ends_it()
    {
        using var game = TestGame.Playing(With("quest", HourGoal));
        var goal = (TimerQuest)Goals(game).Quests[0];
        goal.Start();
        foreach (int left in (int[])[1800, 900, 450])
        {
            Goals(game).SpeedUp(goal);
            Assert.Equal((left, QuestState.InProgress), (goal.TimeLeftTillCompletion.TotalSeconds, goal.State.Value));
        }
        Goals(game).SpeedUp(goal);
        Goals(game).Claim(goal);

        Goals(game).SpeedUp(goal);
        Assert.Equal((QuestState.Claimed, 4), (goal.State.Value, game.Cryptals.Value));
    }

    [Fact]
    public void A_refresh_keeps_started_goals_a_time_skip_ends_them_and_a_reset_closes_them()
    {
        using var game = TestGame.Playing(With("quest", HourGoal));
        var before = Goals(game).Quests.ToList();
        string untouched = before[1].ProgressString;
        before[1].Start();

        Goals(game).Refresh();
        Assert.Equal([before[1]], Goals(game).Quests.Intersect(before));
        Assert.Equal(3, Goals(game).Quests.Count);

        ((Subject<TimeSpan>)game.Get<ITimeSkipService>().Skipped).OnNext(TimeSpan.FromHours(1));
        game.Run(2);
        Assert.Single(Goals(game).Quests, goal => goal.State.Value == QuestState.Completed);

        game.ResetGame();
        Assert.Equal((QuestState.Closed, untouched), (before[1].State.Value, before[1].ProgressString));
    }

    [Theory]
    [InlineData("GetJobQuest", "'1'")]
    [InlineData("RespectBoosterQuest", "'respectbooster.it.rags'")]
    [InlineData("RespectQuest", "10")]
    public void A_goal_that_follows_the_player_completes_once(string kind, string target)
    {
        using var game = TestGame.Playing(With("quest", $"{{ID: 'g', QuestType: '{kind}', Goal: {target}, CharLevel: 1, GoalProbs: 1}}"));
        Goals(game).Quests[0].Start();
        var goal = Goals(game.Restart()).Quests[0];
        Assert.Equal(QuestState.InProgress, goal.State.Value);

        game.TakeNextJob();
        game.BuyNext(RespectBoosterType.attire);
        Assert.Equal(QuestState.Completed, goal.State.Value);

        goal.Reset();
        goal.Start();
        goal.State.Value = QuestState.Claimed;
        game.TakeNextJob();
        game.BuyNext(RespectBoosterType.attire);
        Assert.Equal(QuestState.Claimed, goal.State.Value);
    }

    [Fact]
    public void The_odds_add_up_the_weights_of_each_kind_of_reward()
    {
        const string Both = "Rewards: [{Type: 'MoneyReward', Value: 1}, {Type: 'CryptalsReward', Value: 1}]";
        using var game = TestGame.Playing(
            With("quest", $"{HourGoal}, {{ID: 'b', QuestType: 'TimerQuest', CharLevel: 1, GoalProbs: 2, {Both}}}"));
        Assert.Equal(
            [(typeof(CryptalsReward), 60d), (typeof(MoneyReward), 40d)],
            Goals(game).GetAllProbabilities().Select(row => (row.RewardType, row.Percent)));
    }

    private static IQuestService Goals(TestGame game) => game.Get<IQuestService>();
}
