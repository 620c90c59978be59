namespace Game.Tests.Analytics;

public sealed class ReminderTests
{
    [Fact]
    public void The_seven_reminders_count_from_the_moment_the_player_leaves()
    {
        using var game = TestGame.WithoutWindows(new()
        {
            // So many goals are drawn that all three are among them.
            Settings = { [Const.Settings.PassiveIncomeCapMinutes] = 45.9, [Const.Settings.NumberOfGoals] = 30 },
            Tables =
            {
                ["quest"] =
                    $"[{Goal("searchforaleftsock", 1, 3)}, {Goal("foldafittedsheet", 4, 31)}, {Goal("inventasandwich", 2, 11)}]",
                ["tutorial_quest"] = """
                    [{"ID": "outside", "QuestType": "TutorialTimerQuest", "Goal": 7200,
                      "TriggerType": "ShortQuestCompleted", "Rewards": []}]
                    """,
            },
        });
        game.Goals.Refresh();
        foreach (var goal in game.Goals.Quests) goal.Start();
        game.Tasks.GetCurrentQuest()!.Start();
        foreach (var minutes in (int[])[5, 6])
            game.AddBooster(BoosterType.Health, 1, TimeSpan.FromMinutes(minutes), RewardSource.Shop, id: $"{minutes}");

        game.Run(60);
        game.Minimise();

        var scheduled = game.Get<DesktopNotificationManager>().Scheduled;
        Assert.Equal(
            [
                ("goalaccomplished", 10), ("boostertimerended", 5), ("passiveincomecapreached", 45), ("offline23hours", 23 * 60),
                ("offline49hours", 49 * 60), ("offline72hours", 72 * 60), ("tutorquestcomebackin2hourscompleted", 119),
            ],
            scheduled.Select(each => (each.Data.Split('.')[1], (int)Math.Round((each.DeliveryTime - Clock.Now).TotalMinutes))));
        Assert.Equal("It is done", scheduled[0].Title);
        Assert.Equal("Invent a sandwich: finished. Somebody should clap.", scheduled[0].Body);
    }

    [Fact]
    public void A_due_reminder_is_shown_once_and_only_while_the_game_is_minimised()
    {
        var desktop = new Desktop();
        using var game =
            TestGame.WithoutWindows(new() { Services = services => services.Use(new DesktopNotificationManager(desktop, desktop)) });
        desktop.Pass(hours: 100);
        Assert.Empty(desktop.Shown);

        game.Minimise();
        desktop.Pass(hours: 22.9);
        desktop.Pass(hours: 0.2);
        Assert.Equal(["Your money fell asleep", "A day without you"], desktop.Shown);

        game.Restore();
        desktop.Pass(hours: 100);
        Assert.Equal(2, desktop.Shown.Count);

        game.Close();
        desktop.Pass(hours: 100);
        Assert.Equal(2, desktop.Shown.Count);
    }

    [Fact]
    public void Muted_reminders_stay_muted_after_a_restart()
    {
        using var game = TestGame.WithoutWindows();
        game.Get<INotificationService>().Mute.Value = true;
        game.Restart().Minimise();
        Assert.Empty(game.Get<DesktopNotificationManager>().Scheduled);

        game.Get<INotificationService>().Mute.Value = false;
        Assert.NotEmpty(game.Get<DesktopNotificationManager>().Scheduled);
    }

    [Fact]
    public void A_start_from_a_reminder_is_reported_and_clears_the_schedule()
    {
        var device = new OpenedByReminder();
        using var game = TestGame.WithoutWindows(new() { Services = services => services.Use<INotificationManager>(device) });

        Assert.Equal(1, game.CountOf(AnalyticKeys.PushNotificationTapped));
        Assert.Equal(0, device.Scheduled);
    }

    [Fact]
    public void A_text_reaches_the_system_whole_and_is_never_read_as_a_command_or_an_option()
    {
        const string Title = "--help \"$(reboot)\"; `id`";
        var tool = SystemNotifier.ToolFor(Title, "body");

        Assert.False(tool.UseShellExecute);
        Assert.DoesNotContain(tool.ArgumentList.TakeWhile(argument => argument != "--"), argument => argument.Contains("reboot"));
        Assert.Contains(Title, tool.ArgumentList.Concat(tool.Environment.Values));
    }

    [Fact]
    public void A_reminder_on_linux_carries_the_games_icon()
    {
        if (!OperatingSystem.IsLinux()) return;
        var icon = SystemNotifier.ToolFor("title", "body").ArgumentList.Single(argument => argument.StartsWith("--icon="));
        Assert.True(File.Exists(icon["--icon=".Length..]), icon);
    }

    private static string Goal(string name, int tier, int minutes) => $$"""
        {"ID": "{{name}}", "Name": "goal.it.{{name}}", "QuestType": "TimerQuest", "Goal": {{minutes * 60}}, "Tier": {{tier}},
         "CharLevel": 1, "GoalProbs": 1, "Rewards": []}
        """;

    private sealed class OpenedByReminder : INotificationManager
    {
        public int Scheduled { get; private set; }

        public GameNotification LastNotification => new("", "", default, "push.offline49hours.header");

        public void Schedule(GameNotification notification) => Scheduled++;

        public void CancelAll() => Scheduled = 0;

        public void OnFocusChanged(bool hasFocus) { }
    }

    /// <summary>A desktop whose clock and timer only advance when <see cref="Pass"/> is called.</summary>
    private sealed class Desktop : TimeProvider, ITimer, ISystemNotifier
    {
        private DateTimeOffset _now = DateTimeOffset.UnixEpoch;
        private TimerCallback? _tick;

        public List<string> Shown { get; } = [];

        public void Pass(double hours)
        {
            _now += TimeSpan.FromHours(hours);
            _tick?.Invoke(null);
        }

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            _tick = callback;
            return this;
        }

        public override DateTimeOffset GetUtcNow() => _now;
        public void Show(string title, string body) => Shown.Add(title);
        public bool Change(TimeSpan dueTime, TimeSpan period) => throw new NotSupportedException();
        public void Dispose() => _tick = null;
        public ValueTask DisposeAsync() => throw new NotSupportedException();
    }
}
