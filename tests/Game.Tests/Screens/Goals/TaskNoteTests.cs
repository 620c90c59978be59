namespace Game.Tests.Screens.Goals;

public sealed class TaskNoteTests
{
    [Fact]
    public void A_done_task_pays_once_and_the_next_one_fades_in()
    {
        using var game = ScreenDriving.Play();
        double coins = game.Money.Value;
        game.Choose("Collect");
        Assert.Equal(("Land your first job", coins), (Task(game), game.Money.Value));

        game.Get<ITutorialQuestService>().GetCurrentQuest()!.Complete();
        game.DoubleClick("Collect");
        Assert.Equal(("Land your first job", coins + 60), (Task(game), game.Money.Value));

        game.Run(0.5);
        Assert.Equal(("Land your first job", "60"), (Task(game), game.Find("TaskNote/Reward").Get<IconLabel>()!.Label.Text));
        game.Run(2);
        Assert.Equal("Buy something that is not a barrel", Task(game));
        Assert.Empty(game.World.FindAll("NextTask"));
    }

    [Fact]
    public void A_timed_task_names_its_goal_in_per_cent_and_is_replaced_only_in_sight_of_the_player()
    {
        var setup = ProgressionDriving.With("tutorial_quest", """
            {"ID": "well", "Decription": "tutorquest.it.healthier.text", "QuestType": "HealthQuestRandom", "Goal": "0.25;0.25",
             "TriggerType": "LongQuestCompleted", "TriggerValue": 0, "Rewards": [{"Type": "HappinessFractionReward", "Value": 0.1}]}
            """);
        setup.Settings[Const.Settings.Quest.LongQuestDurationSeconds] = 8;
        using var game = ScreenDriving.Play(setup);
        var task = (TutorialQuest)game.Get<ITutorialQuestService>().GetCurrentQuest()!;
        Assert.Subset(game.ShownTexts().ToHashSet(), new HashSet<string> { "Get 25% healthier. It will show.", "10%" });
        Assert.StartsWith("Next task: 0", game.Find("NextTask").Get<Label>()!.Text);

        game.Choose("Videos").Run(8);
        Assert.True(task.ResetNeeded);

        game.Escape().Run(1);
        Assert.Equal((false, QuestState.InProgress), (task.ResetNeeded, task.State.Value));
    }

    private static string Task(TestGame game) => game.Find("TaskNote/Task").Get<Label>()!.Text;
}
