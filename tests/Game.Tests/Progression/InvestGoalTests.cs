namespace Game.Tests.Progression;

public sealed class InvestGoalTests
{
    private const string Entry = "InvestGoalService";

    private const string Rows = """
        [{"ID": "glass", "QuestType": "InvestMoneyGoal", "Goal": 3600, "CharLevel": 3, "GoalProbs": 1,
          "Rewards": [{"Type": "PersistentMoneyReward", "Value": 1.5}]},
         {"ID": "applause", "QuestType": "InvestRespectGoal", "Goal": 60, "CharLevel": 3, "GoalProbs": 1,
          "Rewards": [{"Type": "PersistentRespectReward", "Value": "2"}]},
         {"ID": "books", "QuestType": "InvestKnowledgeGoal", "Goal": 60, "CharLevel": 3, "GoalProbs": 1,
          "Rewards": [{"Type": "PersistentKnowledgeReward", "Value": "1,5"}]}]
        """;

    [Fact]
    public void Goals_come_at_level_three_and_pay_on_the_balance_at_which_they_were_built()
    {
        using var game = Start();
        Assert.Empty(Goals(game).Quests);
        game.Money.Set(1000);
        game.ReachLevel(3);
        Assert.Equal(["glass", "applause", "books"], Goals(game).Quests.Select(goal => goal.Prototype.ID));
        Assert.Equal(OxaStatType.Money, Money(game).GetOxaStatType());

        // Half of the balance, doubled because money can fail, times the value of the row.
        Assert.Equal(1500, Money(game).PersistentRewards[0].ResultingReward);
        game.Money.Set(0);
        Goals(game).Start(Money(game));
        Assert.False(Goals(game).TryClaim(Money(game)));

        game.Restart(TimeSpan.FromMinutes(59));
        Assert.Equal(QuestState.InProgress, Money(game).State.Value);
        Assert.Equal(1500, Money(game).PersistentRewards[0].ResultingReward);
        game.PassOnTimers(TimeSpan.FromMinutes(2));
        Assert.True(Goals(game).AnyHasState(QuestState.Completed));

        var claimed = new List<bool>();
        Goals(game).Claimed.Subscribe(claimed.Add);
        var before = game.Money.Value;
        Assert.True(Goals(game).TryClaim(Money(game)));
        Assert.Equal(before + 1500, game.Money.Value);
        Assert.Equal([true], claimed);
        Assert.Equal(QuestState.Closed, Money(game).State.Value);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_stake_of_money_that_the_save_calls_lost_pays_only_when_money_cannot_fail(bool canFail)
    {
        using var game = Start(canFail);
        game.ReachLevel(3);
        Money(game).Start();
        Money(game).Complete();
        game.Close();
        var save = game.ReadSave();
        save[Entry] = save[Entry].Replace("\"Successful\":true", "\"Successful\":false");
        game.WriteSave(save);
        game.Restart();
        game.Money.Set(0);

        var goal = Money(game);
        Assert.False(goal.IsSuccessful);
        Assert.Equal(!canFail, Goals(game).TryClaim(goal));
        Assert.Equal(canFail ? QuestState.Failed : QuestState.Claimed, goal.State.Value);
        Assert.Equal(!canFail, game.Money.Value > 0);
        Assert.NotSame(goal, Money(game));
    }

    [Fact]
    public void A_reset_stops_the_goals_and_the_players_goals_stay_their_own()
    {
        using var game = Start();
        Assert.IsNotType<InvestGoalService>(game.Goals);
        game.ReachLevel(3);
        var goal = Money(game);
        goal.Start();
        game.ResetGame();
        game.Run(2);
        Assert.Equal(QuestState.Closed, goal.State.Value);
        Assert.Equal(0, goal.Progress);
        Assert.Empty(Goals(game).Quests);

        game.Events.Invoke(GameEventType.setMoneyInvestGoalSuccessToWin);
        Assert.True(Goals(game).NextQuestAutoSucceeds);
    }

    [Fact]
    public void Crystals_are_staked_without_a_bonus_because_they_cannot_fail()
    {
        using var game = Start();
        game.Crystals.Set(40);
        var factory = new InvestGoalFactory();
        var goal = factory.Create("InvestCryptalsGoal")!;
        goal.Init(
            new() { QuestType = "InvestCryptalsGoal", Goal = 60, Rewards = [new() { Type = "PersistentCryptalsReward", Value = 1.5 }] },
            game.Get<IQuestTriggerFactory>());

        Assert.Equal((OxaStatType.Cryptals, 30), (goal.RewardType, goal.PersistentRewards.Single().ResultingReward));
    }

    [Fact]
    public void A_level_without_rows_is_reported_and_no_other_table_takes_such_goals()
    {
        using var game = Start().ExpectError("quests found for 4 level");
        game.ReachLevel(3);
        game.ReachLevel(4);
        Assert.Equal(3, Goals(game).Quests.Count);
        Goals(game).Refresh();
        Assert.Empty(Goals(game).Quests);

        foreach (var row in game.Tables.InvestGoalPrototype.Data.Values) game.Tables.QuestPrototype.Data[row.ID] = row;
        Assert.Equal(3, DataChecks.Run(game.Tables).Count(fault => fault.Problem.Contains("belongs to investGoals")));
    }

    private static TestGame Start(bool canFail = true)
    {
        var setup = TestSetup.Quiet();
        setup.Settings[Const.Settings.InvestGoals.AllowFailingMoneyInvestments] = canFail;
        return TestGame.WithoutWindows(setup.WithInvestGoals(Rows));
    }

    private static IInvestGoalService Goals(TestGame game) => game.Get<IInvestGoalService>();

    private static InvestGoal Money(TestGame game) => (InvestGoal)Goals(game).Quests[0];
}
