namespace Game.Tests.Economy;

/// <summary>A late game, with boosters, goals, an investment and a task running, on a device whose clock jumps.</summary>
public sealed class ClockTests
{
    private static readonly DateTime FirstOfMarch = new(2026, 3, 1, 0, 0, 0, DateTimeKind.Utc);

    [Theory]
    [InlineData(-1, false)]
    [InlineData(-1, true)]
    [InlineData(-24 * 365, true)]
    [InlineData(24 * 365, false)]
    [InlineData(24 * 365, true)]
    public void A_clock_that_is_set_and_set_right_again_spoils_no_amount(int hours, bool whileClosed)
    {
        using var game = LateGame.Start();

        Pass(game, TimeSpan.FromHours(hours), whileClosed);
        Pass(game, TimeSpan.FromHours(-hours), whileClosed);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(3, true)]
    [InlineData(10, false)]
    [InlineData(10, true)]
    public void Neither_end_of_summer_time_spoils_an_amount(int month, bool whileClosed)
    {
        var zone = TimeZoneInfo.CreateCustomTimeZone("Test", TimeSpan.Zero, "Test", "Winter", "Summer",
        [
            TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
                DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1), At(hour: 1, month: 3), At(hour: 2, month: 10)),
        ]);
        var shortlyBefore = FirstOfMarch.AddMonths(month - 3).AddMinutes(50);
        using var game = LateGame.Start(new() { World = new WorldOptions { TimeZone = zone, StartTime = shortlyBefore } });
        var wasSummer = zone.IsDaylightSavingTime(Clock.UtcNow);

        Pass(game, TimeSpan.FromMinutes(20), whileClosed);

        Assert.NotEqual(wasSummer, zone.IsDaylightSavingTime(Clock.UtcNow));

        static TimeZoneInfo.TransitionTime At(int hour, int month) =>
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(new DateTime(1, 1, 1, hour, 0, 0), month, day: 1);
    }

    private static void Pass(TestGame game, TimeSpan span, bool whileClosed)
    {
        game.Get<IChargeManager>().UseCharge(Const.Settings.Ads.Charge);
        var money = game.Money.Value;
        var videos = game.VideosLeft;
        if (whileClosed) game.Restart(span);
        else game.StayAway(span);
        game.Run(6);

        Assert.All(Amounts(game), amount => Assert.True(amount.Value >= 0 && double.IsFinite(amount.Value), $"{amount}"));
        Assert.InRange(game.Money.Value - money, 1, 24 * game.Income.IncomePerHour.CurrentValue);
        Assert.InRange(game.VideosLeft, videos, game.Tables.Get(Const.Settings.Ads.ChargesMax));
        Assert.DoesNotContain(game.ShownTexts(), text => text.Contains("NaN") || text.Contains('∞'));
        Assert.All(Waits(game), wait => Assert.True(wait.Left <= wait.Longest, $"{wait}"));
    }

    private static IEnumerable<(string Name, TimeSpan Left, TimeSpan Longest)> Waits(TestGame game) =>
    [
        ("video", game.Get<IChargeManager>().TimeLeft(Const.Settings.Ads.Charge),
            Seconds(game.Get<IChargeManager>().GetStateBy(Const.Settings.Ads.Charge)!.Prototype.SecondsToRecharge)),
        ("nap", game.TimeSkips.GetTimeLeftBeforeReset(), Seconds(game.Tables.Get(Const.Settings.TimeSkip.RefreshTimeSeconds))),
        .. game.Get<IInvestService>().States.Select(state => (state.Prototype.ID, state.TimeLeft, state.Duration)),
        .. game.Goals.Quests.OfType<TimerQuest>().Where(goal => goal.State.Value == QuestState.InProgress)
            .Select(goal => (goal.Prototype.ID, goal.TimeLeftTillCompletion, Seconds(goal.Prototype.Goal.ConvertTo().Long()))),
    ];

    private static TimeSpan Seconds(long seconds) => TimeSpan.FromSeconds(seconds);

    private static IEnumerable<(string Name, double Value)> Amounts(TestGame game)
    {
        var player = game.Player;
        var income = game.Income;
        var away = income.GetOfflineData();
        var now = game.Now;
        return
        [
            ("money", game.Money.Value), ("crystals", game.Crystals.Value), ("earned", game.Money.LifeTime.CurrentValue),
            ("knowledge", player.Knowledge.Value), ("respect", player.Respect.Value),
            ("health", player.HealthStat.Value), ("happiness", player.HappinessStat.Value),
            ("income", income.IncomePerHour.CurrentValue), ("cycle", income.GeneratorProgress.CurrentValue),
            ("pay of the absence", away.MoneyEarned), ("pay missed", away.MaxPossibleMoneyEarned - away.MoneyEarned),
            ("play time", game.Get<ILifeCycleService>().TotalPlayTime.TotalHours),
            .. game.Boosters.GetTimedBoosterStatesForNotifications()
                .Select(state => (state.Id, state.TimeLeft(now).TotalHours)),
            .. game.Goals.Quests.Select(goal => (goal.Prototype.ID, (double)goal.ProgressFraction)),
            .. game.Tasks.Quests.Select(task => (task.Prototype.ID, task.Progress)),
            .. game.Get<IInvestService>().States.SelectMany(state => new[]
            {
                (state.Prototype.ID, state.TimeLeft.TotalHours), (state.Prototype.ID, state.GetFractionPassed()),
            }),
        ];
    }
}
