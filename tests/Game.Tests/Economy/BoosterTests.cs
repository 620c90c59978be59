namespace Game.Tests.Economy;

public sealed class BoosterTests : EconomyTest
{
    [Fact]
    public void Stat_boosters_add_others_multiply_and_only_the_expiring_kinds_run_out()
    {
        using var removals = Boosters.OnBoosterRemoved.ToLiveList();
        BoosterType[] types = [BoosterType.Health, BoosterType.MoneyIncomeMult, BoosterType.RespectMult];
        foreach (var type in types)
        {
            Game.AddBooster(type, 2);
            Game.AddBooster(type, 3, TimeSpan.FromSeconds(2));
        }

        Assert.Equal([5, 6, 6], types.Select(Boosters.BoostValue));
        Game.Run(4);
        Assert.Equal([2, 2, 6], types.Select(Boosters.BoostValue));
        Assert.Single(removals);
    }

    [Fact]
    public void A_bought_booster_keeps_its_row_and_its_videos_across_a_restart()
    {
        var row = Tables.BoosterPrototype.Data.Values.First();
        var length = row.WorkingInterval.Ticks;
        var bought = new PlayerStatsBoosterState(row, Game.Now + length, length, RewardSource.Health);
        Boosters.AddBooster(bought, row.Type);
        bought.ActiveAdTime(2, Game.Now);
        bought.ActiveAdModificator(3);

        Game.Restart();

        Assert.True(Boosters.TryGet(row.ID, row.Type, out var state));
        var loaded = Assert.IsType<PlayerStatsBoosterState>(state);
        Assert.Equal(row.ID, loaded.Prototype?.ID);
        Assert.True(loaded.IsAdTimeActive);
        Assert.True(loaded.IsAdModifierActive);
        Assert.Equal((bought.EndTime, 2 * length, row.Value * 3), (loaded.EndTime, loaded.Duration, Boosters.BoostValue(row.Type)));
    }

    [Fact]
    public void Equal_ids_are_all_saved_and_an_unknown_kind_costs_only_itself()
    {
        Game.AddBooster(BoosterType.RideCost, 0.5);
        Game.AddBooster(BoosterType.RideCost, 0.5);
        Game.AddBooster(BoosterType.RideCost, 0.1, TimeSpan.FromHours(1));
        EditSave("BoosterService", text => text.Replace("\"Booster.TimerBoosterState\"", "\"System.Diagnostics.Process\""));

        Game.ExpectError("Type: System.Diagnostics.Process not exist").Restart();

        Assert.Equal(0.25, Boosters.BoostValue(BoosterType.RideCost));
    }

    [Theory]
    [InlineData(BoosterType.Health, -0.025, "<color=#bad>-<sprite name=\"health_down\"> 18% / h</color>")]
    [InlineData(BoosterType.HappinessDeclineMult, 0.5, "<color=#good><sprite name=\"happiness_up\"> x0.5</color>")]
    [InlineData(BoosterType.MoneyIncomeMult, 0.5, "<color=#bad><sprite name=\"coin_down\"> x0.5</color>")]
    public void A_story_booster_says_whether_it_helps(BoosterType type, double value, string effect)
    {
        var booster = new InitializedBooster((TimerBoosterState)Game.AddBooster(type, value, TimeSpan.FromMinutes(90)), type);

        Assert.Equal($"{effect}<sprite name=\"time\"> 01h 30m\n", Boosters.GetDescriptionFor(booster, "good", "bad", maxValue: 100));
    }
}
