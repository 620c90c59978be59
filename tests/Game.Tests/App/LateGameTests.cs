using System.Reflection;
using System.Text.RegularExpressions;
using Game.App.Saving.Entries;

namespace Game.Tests.App;

public sealed class LateGameTests
{
    [Fact]
    public void A_late_save_loads_without_errors_and_is_saved_again_unchanged()
    {
        using var game = LateGame.Start().Close();
        var before = game.ReadSave();

        var after = game.Restart().Close().ReadSave();

        Assert.Empty(game.SetAside);
        string[] changesWithTime =
        [
            "LifeCycleService/", "AnalyticService/", "MoneyGenerateService/", "NameGenerator", "ChargeManager", "AchievementsService",
            "DroneService",
        ];
        Assert.All(before.Keys.Where(key => !changesWithTime.Any(key.StartsWith)), key => Assert.Equal(before[key], after[key]));
    }

    [Fact]
    public void An_autosave_allocates_little_and_has_the_same_content_as_a_full_save()
    {
        using var game = LateGame.Start();
        var save = game.Get<SaveService>();
        game.WriteSavesWithinTheFrame();
        game.Run(20);
        game.Money.Add(1e12);
        var lastWrite = save.BackgroundWrite;
        var limit = Time.Elapsed + 10;
        var allocated = 0L;
        while (save.BackgroundWrite == lastWrite)
        {
            Assert.True(Time.Elapsed < limit, "No autosave within ten seconds");
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        var autosave = game.ReadSave();
        save.ForceSave();

        Assert.Equal(game.ReadSave(), autosave);
        Assert.InRange(allocated, 1, 200_000);
    }

    // The autosave would miss a change inside a snapshot.
    [Fact]
    public void Snapshots_are_immutable()
    {
        const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        var snapshots = typeof(ISnapshot).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(ISnapshot)));
        Assert.All(snapshots, type => Assert.True(IsImmutable(type)));

        static bool IsImmutable(Type type)
        {
            if (type.IsValueType || type == typeof(string) || type == typeof(QuestPrototype)) return true;

            var isRecord = type.GetMethod("<Clone>$") is not null;
            return isRecord && type.GetFields(Fields).All(field => field.IsInitOnly && IsImmutable(field.FieldType));
        }
    }

    [Theory]
    [InlineData(RowIds.Tutorials.Opening)]
    [InlineData(RowIds.Tutorials.Boosters)]
    [InlineData("crypto_cat", "cryptoCatButton")]
    [InlineData("_tutorial|_cat")]
    public void A_late_player_can_finish_tutorials_that_the_save_does_not_list_as_done(string forgotten, string? missedTarget = null)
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
    [InlineData("ActiveInShopService", @"""ProductSaves"":", "\"ProductSaves\":7,\"x\":", "JsonSerializationException", "Loading Defaults")]
    public void A_saved_entry_that_cannot_be_loaded_is_reported_once_and_before_any_offer(
        string key, string pattern, string damage, params string[] errors)
    {
        var save = LateGame.Save();
        save[key] = new Regex(pattern).Replace(save[key], damage, count: 1);
        using var game = TestGame.Start(new() { Save = save });
        foreach (var error in errors) game.ExpectError(error);

        SaveTests.AssertAlert(game, Texts.UiErrorSavePartly);
        game.Run(1);
        Assert.Equal(ViewType.AlertWindowView, game.TopWindow);
        Assert.Single(game.Restart().SetAside);
    }

    [Fact]
    public void A_fortune_beyond_all_whole_number_types_can_be_invested()
    {
        using var game = TestGame.Start(new() { Save = LateGame.Save() });
        var investment = game.Get<IInvestService>().States[0];
        investment.Reset();
        game.Money.Set(1e30);

        investment.GetReward().Apply(RewardSource.Invest, 1);

        Assert.InRange(game.Money.Value, 1.001e30, 1e32);
    }

    [Fact]
    public void Table_rows_that_are_stored_in_saves_count_as_valid()
    {
        using var game = TestGame.Start();
        var tables = game.Tables;

        object[] rows =
            [.. tables.QuestPrototype.Data.Values, .. tables.TutorialQuestPrototype.Data.Values, .. tables.DronePrototype.Data.Values];

        Assert.All(rows, row => SavedValues.Verify(row));
    }
}
