using System.Reflection;
using System.Text.RegularExpressions;
using Game.App.Saving.Entries;

namespace Game.Tests.App;

public sealed class LateGameTests
{
    [Fact]
    public void A_late_save_loads_without_complaint_and_loses_nothing_on_its_way_back()
    {
        using var game = LateGame.Start().Close();
        var before = game.ReadSave();

        var after = game.Restart().Close().ReadSave();

        Assert.Empty(game.SetAside);
        string[] moveWithTime =
        [
            "LifeCycleService/", "AnalyticService/", "MoneyGenerateService/", "NameGenerator", "ChargeManager", "AchievementsService",
            "DroneService",
        ];
        Assert.All(before.Keys.Where(key => !moveWithTime.Any(key.StartsWith)), key => Assert.Equal(before[key], after[key]));
    }

    [Fact]
    public void An_autosave_makes_little_garbage_and_writes_what_a_whole_save_would()
    {
        using var game = LateGame.Start();
        var save = game.Get<SaveService>();
        game.WriteSavesWithinTheFrame();
        game.Run(20);
        game.Money.Add(1e12);
        var (last, allocated) = (save.BackgroundWrite, 0L);
        for (var limit = Time.Elapsed + 10; save.BackgroundWrite == last;)
        {
            Assert.True(Time.Elapsed < limit, "No autosave within ten seconds");
            allocated = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        }

        var autosave = game.ReadSave();
        save.ForceSave();

        Assert.Equal(game.ReadSave(), autosave);
        Assert.InRange(allocated, 1, 200_000);
    }

    // What changed inside a snapshot would never reach the autosave.
    [Fact]
    public void Nothing_in_a_snapshot_can_change()
    {
        const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        static bool IsFixed(Type type) => type.IsValueType || type == typeof(string) || type == typeof(QuestPrototype)
            || type.GetMethod("<Clone>$") is not null && type.GetFields(Fields).All(field => field.IsInitOnly && IsFixed(field.FieldType));

        var snapshots = typeof(ISnapshot).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(ISnapshot)));
        Assert.All(snapshots, type => Assert.True(IsFixed(type)));
    }

    [Theory]
    [InlineData(TutorialIds.Opening)]
    [InlineData(TutorialIds.Boosters)]
    [InlineData("crypto_cat", "cryptoCatButton")]
    [InlineData("_tutorial|_cat")]
    public void A_late_player_whose_save_has_forgotten_tutorials_is_not_stranded_in_one(string forgotten, string? missedTarget = null)
    {
        const string Done = "TutorialService/_tutorialsDone";
        var save = LateGame.Save();
        save[Done] = Regex.Replace(save[Done], forgotten, "torn");
        using var game = TestGame.Start(new() { Save = save });
        if (missedTarget is not null) game.ExpectError(missedTarget);

        var player = new Newcomer(game);
        while (player.AwaitStep() is not null) player.Answer();

        game.Player.Name = "Saved again";
        Assert.Equal("Saved again", game.Restart().Player.Name);
    }

    [Theory]
    [InlineData("QuestService", @"\w+Reward"",""Value"":\d+", "RespectReward\",\"Value\":\"\"")]
    [InlineData("TutorialQuestService", @"""StartTime"":\d+", "\"StartTime\":9223372036854775807", "ArgumentException")]
    public void A_saved_quest_that_cannot_be_taken_up_is_told_of_once(string key, string pattern, string damage, string? error = null)
    {
        var save = LateGame.Save();
        save[key] = new Regex(pattern).Replace(save[key], damage, count: 1);
        using var game = TestGame.Start(new() { Save = save });
        if (error is not null) game.ExpectError(error);

        SaveTests.AssertAlert(game, Texts.UiErrorSavePartly);
        Assert.Single(game.Restart().SetAside);
    }

    [Fact]
    public void A_fortune_beyond_all_whole_number_types_can_be_invested()
    {
        using var game = TestGame.Start(new() { Save = LateGame.Save() });
        var (money, investments) = (game.Money, game.Get<IInvestService>());
        investments.States[0].Reset();
        money.Set(1e30);

        investments.States[0].GetReward().Apply(RewardSource.Invest, 1);

        Assert.InRange(money.Value, 1.001e30, 1e32);
    }

    [Fact]
    public void No_row_that_a_save_can_carry_would_be_taken_for_damage()
    {
        using var game = TestGame.Start();
        var tables = game.Tables;

        object[] rows =
            [.. tables.QuestPrototype.Data.Values, .. tables.TutorialQuestPrototype.Data.Values, .. tables.DronePrototype.Data.Values];

        Assert.All(rows, row => SavedValues.Verify(row));
    }
}
