namespace Game.Tests.App;

public class LateGameTests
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
    public void No_row_that_a_save_can_carry_would_be_taken_for_damage()
    {
        using var game = TestGame.Start();
        var tables = game.Get<ResourceService>();

        object[] rows =
            [.. tables.QuestPrototype.Data.Values, .. tables.TutorialQuestPrototype.Data.Values, .. tables.DronePrototype.Data.Values];

        Assert.All(rows, row => SavedValues.Verify(row));
    }
}
