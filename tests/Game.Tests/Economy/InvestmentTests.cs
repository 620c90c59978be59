namespace Game.Tests.Economy;

public sealed class InvestmentTests : EconomyTest
{
    public InvestmentTests()
    {
        Setup.Tables["invests"] = $"[{Venture("Money")}, {Venture("Respect")}, {Venture("Knowledge")}]";
        Setup.Settings[Const.Settings.InvestGoals.MaxSkipsBeforeCompletion] = 3;
    }

    private IInvestService Investments => Game.Get<IInvestService>();

    // A low stake cannot win, a middle one wins one time in five, and a high one cannot lose.
    private static string Venture(string kind) => $$"""
        {"ID": "{{kind}}", "InvestType": "{{kind}}InvestState",
         "Invests": [{{Terms(kind, "Low", "0")}}, {{Terms(kind, "Mid", "0.2")}}, {{Terms(kind, "High", "2")}}]}
        """;

    private static string Terms(string kind, string risk, string chance) => $$"""
        {"RiskRate": "{{risk}}", "Fraction": 0.5, "SuccessChance": {{chance}}, "TimeSeconds": 7200, "RewardMultiplier": 2,
         "InvestCostPrototypes": [{"Type": "{{kind}}Cost", "Value": 1}]}
        """;

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void The_first_stake_always_wins_and_later_ones_can_be_lost(int kind)
    {
        Money.Set(1000);
        Player.Respect.Value = 1000;
        Player.Knowledge.Value = 1000;

        Assert.Equal(1501, Play(InvestRiskRate.Low));
        Assert.Equal(751, Play(InvestRiskRate.Low));
        Assert.InRange(Play(InvestRiskRate.High), 1127, 1128);

        double Play(InvestRiskRate risk)
        {
            Investments.Start(Investments.States[kind], risk);
            Investments.Claim(Investments.States[kind]);
            Assert.Equal(QuestState.InProgress, Investments.States[kind].State);

            Game.Restart(TimeSpan.FromHours(3));
            var state = Investments.States[kind];
            Investments.Claim(state);
            Investments.Claim(state);
            return state.GetCurrentBalance();
        }
    }

    [Fact]
    public void An_investment_is_won_as_often_as_its_terms_say()
    {
        const int Stakes = 2000;
        Money.Set(1e12);
        var wins = 0;
        for (var i = 0; i < Stakes; i++)
        {
            var state = Investments.States[0];
            Investments.Start(state, InvestRiskRate.Mid);
            if (state.IsSuccessfull) wins++;
            state.Reset();
        }

        Assert.InRange(wins, 0.16 * Stakes, 0.24 * Stakes);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Skips_shorten_the_wait_and_videos_halve_it_three_times_before_they_end_it(bool withRestarts)
    {
        Investments.Start(Investments.States[0], InvestRiskRate.Low);
        TimeSkips.Skip(TimeSkipType.None, TimeSpan.FromMinutes(40));

        foreach (var minutesLeft in new[] { 40, 20, 10, 0 })
        {
            Investments.SpeedUp(Investments.States[0]);
            if (withRestarts) Game.Restart();
            Assert.Equal(minutesLeft, Investments.States[0].TimeLeft.TotalMinutes, tolerance: 0.2);
        }

        Assert.Equal(QuestState.Completed, Investments.States[0].State);
    }

    [Fact]
    public void An_unknown_venture_in_the_save_is_replaced_and_the_running_one_kept()
    {
        Player.AddKnowledge(100);
        Investments.Start(Investments.States[2], InvestRiskRate.High);
        EditSave("InvestService", text => text.Replace("\"Money\":", "\"gone\":"));

        Game.ExpectError("Failed to find investment prototype gone").Restart();

        Assert.Equal(["Money", "Respect", "Knowledge"], Investments.States.Select(state => state.Prototype.ID));
        Assert.Equal((QuestState.InProgress, 100), (Investments.States[2].State, Investments.States[2].InvestedBalance));
    }

    [Fact]
    public void A_chosen_stake_is_still_chosen_after_a_restart()
    {
        Investments.States[1].InvestedRate = InvestRiskRate.High;
        Game.Restart();
        Assert.Equal(InvestRiskRate.High, Investments.States[1].InvestedRate);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 1)]
    [InlineData(2, 3)]
    public void The_stake_of_an_investment_that_the_table_no_longer_has_is_paid_back_once(int kind, int hours)
    {
        Money.Set(1000);
        Player.Respect.Value = 1000;
        Player.Knowledge.Value = 1000;
        var id = Investments.States[kind].Prototype.ID;
        Investments.Start(Investments.States[kind], InvestRiskRate.High);
        EditSave("InvestService", text => text.Replace($"\"{id}\":", "\"gone\":"));

        Game.ExpectError("Failed to find investment prototype gone").Restart(TimeSpan.FromHours(hours)).Restart();

        Assert.Equal(1000, Investments.States[kind].GetCurrentBalance());
        Assert.Equal(QuestState.Closed, Investments.States[kind].State);
        Assert.Empty(Game.SetAside);
    }

    [Fact]
    public void No_investment_loses_its_row_because_players_may_have_a_stake_in_it()
    {
        string[] everShipped =
        [
            "decaf_energy_drinks", "waterproof_tea_bags", "umbrellas_for_fish", "solar_powered_torch", "glass_hammers", "second_hand_wind",
            "solar_powered_torch.careful", "glass_hammers.careful", "second_hand_wind.careful",
            "dancing_first", "speech_without_notes", "white_clothes_red_soup", "statue_from_memory", "karaoke_twice",
            "holiday_in_your_name", "course_on_courses", "advanced_alphabet", "asking_a_child", "book_about_skimming", "thinking_out_loud",
            "manual_unread", "course_on_courses.paid", "advanced_alphabet.paid", "asking_a_child.paid", "book_about_skimming.paid",
            "thinking_out_loud.paid", "manual_unread.paid",
        ];
        Setup.Tables.Remove("invests");
        var rows = Tables.InvestPrototype.Data.Keys.Select(id => id.Replace("invest.it.", "")).ToList();

        var lost = string.Join(", ", everShipped.Except(rows));
        Assert.True(lost == "", $"Put these rows back into invests.json: {lost}");
        var added = string.Join(", ", rows.Except(everShipped));
        Assert.True(added == "", $"Add these new rows to the list in this test, so that they are never lost: {added}");
    }

    [Theory]
    [InlineData(new[] { 2, 4, 7 }, 1)]
    [InlineData(new[] { 7, 6 }, 1)]
    [InlineData(new[] { 5, 5, 4 }, 1)]
    [InlineData(new[] { 1, 6 }, 0)]
    public void The_offer_is_the_row_nearest_to_the_level_from_below(int[] levels, int chosen)
    {
        var rows = levels.Select(level => new InvestPrototype { CharacterLevel = level }).ToList();

        Assert.Same(rows[chosen], InvestService.RowFor(rows, level: 5));
    }
}
