namespace Game.Tests.DevPanel;

public sealed class PanelTests
{
    private static readonly WorldOptions Development = new() { IsDevelopmentBuild = true, HasEditor = true };

    [Fact]
    public void A_release_creates_nothing_of_the_panel_unless_configured()
    {
        using var game = TestGame.Playing();
        Assert.Empty(game.World.FindAll("Inspector"));
        Assert.Null(Singleton.Get<OxaInspector>());
        Assert.False(TwLog.LogHandler.SavingLogs);

        using var configured = TestGame.Start(new() { Config = new() { EnableInspectorForRelease = true, SpeedUpInEditor = true } });
        Assert.Equal(1, Time.Scale);
        Assert.True(TwLog.LogHandler.SavingLogs);
        Open(configured);
    }

    [Fact]
    public void The_button_covers_no_control_of_any_window()
    {
        using var game = TestGame.Playing(new() { World = Development });
        var covered = new List<string>();
        foreach (var type in WindowTemplate.All.Select(template => template.Type))
        {
            game.Open(type, WindowSamples.For(type, game.Get<DiContainer>()));
            Assert.True(game.World.CanReach(game.Find("Inspector")), $"{type} covers the button");
            var place = game.Find("Inspector").CanvasRect;
            covered.AddRange(game.World.Canvas.GetAllInChildren<Pressable>().Select(control => control.GameObject)
                .Where(control => control.Name is not ("Inspector" or "Beside") && control.CanvasRect.Overlaps(place))
                .Select(control => $"{type}: {control}"));
            game.Windows.Hide(type);
            game.Settle();
        }

        Assert.Empty(covered);
    }

    [Fact]
    public void Cheats_act_on_the_running_game_and_reach_its_save()
    {
        using var game = TestGame.AtHome(new() { World = Development });
        Open(game);
        Click(game, "+100", "x2");
        Assert.Equal(220, game.Money.Value);

        Edit(game, "Money", "5000");
        Edit(game, "Premium Currency", "-7");
        Edit(game, "Knowledge", "12");
        Edit(game, "Level", "999");
        Assert.Equal(5000, game.Money.Value);
        Assert.Equal(0, game.Crystals.Value);
        Assert.Equal(12, game.Player.Knowledge.Value);
        Assert.Equal(game.Player.LevelsData.MaxLevel, game.Player.Level.CurrentValue);

        game.UseVideosUp();
        Click(game, "Refresh All Charges", "Spending Charges");
        var videos = game.VideosLeft;
        game.Get<IChargeManager>().UseCharge(Const.Settings.Ads.Charge);
        Assert.Equal(videos, game.VideosLeft);

        game.Restart();
        Assert.Equal(5000, game.Money.Value);
        Assert.Equal(12, game.Player.Knowledge.Value);
        Assert.True(game.Player.IsCharacterCreated);

        Open(game);
        Click(game, "Reset Game", "YES");
        game.AwaitWindow(ViewType.SelectCharacterWindowView).Restart();
        Assert.Equal(0, game.Player.Knowledge.Value);
        Assert.False(game.Player.IsCharacterCreated);
    }

    [Fact]
    public void A_panel_of_ones_own_can_have_the_cheats_and_number_fields()
    {
        using var game = TestGame.AtHome(new() { World = Development });
        IDUVO cheats = new OxaInspectorMainPage(game.Get<DiContainer>());
        using var lives = new ReactiveProperty<int>(3);
        game.World.Inspect(() =>
        {
            lives.Inspect("Lives");
            cheats.Inspect();
        });
        Edit(game, "Lives", "-5");
        Assert.Equal(0, lives.Value);

        var money = game.Money.Value;
        Click(game, "Cheats", "+100");
        Assert.Equal(money + 100, game.Money.Value);
    }

    [Fact]
    public void A_level_up_is_offered_once_however_many_fields_report_a_change()
    {
        using var game = TestGame.AtHome(new() { World = Development });
        Open(game);
        Edit(game, "Level", "1");
        Edit(game, "Respect", $"{game.Player.LevelsData.GetRequiredRespectByLevel(2)}");
        Click(game, "+100", "+100", "x2");
        game.World.Press(Key.Escape);
        game.AwaitWindow(ViewType.LevelUpWindowView).Escape();
        game.Run(2);
        Assert.Equal(2, game.Player.Level.CurrentValue);
        Assert.Equal(ViewType.MainMenuWindowView, game.TopWindow);
    }

    [Fact]
    public void A_reset_drops_the_level_ups_that_wait()
    {
        using var game = TestGame.AtHome(new() { World = Development });
        Open(game);
        Edit(game, "Respect", $"{game.Player.LevelsData.GetRequiredRespectByLevel(3)}");
        game.AwaitWindow(ViewType.LevelUpWindowView);
        Click(game, "Reset Game", "YES");
        game.AwaitWindow(ViewType.SelectCharacterWindowView).Run(3);
        Assert.Equal(ViewType.SelectCharacterWindowView, game.TopWindow);

        Edit(game, "Respect", $"{game.Player.LevelsData.GetRequiredRespectByLevel(2)}");
        game.AwaitWindow(ViewType.LevelUpWindowView);
    }

    [Fact]
    public void A_reset_drops_the_banner_of_the_followers_that_wait()
    {
        const string Follower = """[{"ID": "hattie", "Type": "ReachXRespect", "Value": 100, "Description": "", "IsRandom": true}]""";
        using var game = TestGame.AtHome(new() { World = Development, Tables = { ["achievements"] = Follower } });
        Open(game);
        Edit(game, "Respect", "100");
        game.AwaitWindow(ViewType.LevelUpWindowView).Run(10);
        Assert.Equal(1, game.Achievements.EventsCompleted);

        Click(game, "Reset Game", "YES");
        game.AwaitWindow(ViewType.SelectCharacterWindowView).Run(1.5);
        Assert.False(game.Shows("Banner"));
    }

    [Fact]
    public void Speed_up_pays_wages_five_times_as_fast()
    {
        using var game = TestGame.AtHome(new() { World = Development });
        game.TakeNextJob();
        Open(game);
        Click(game, "Speed Up", "Close");
        var wages = 0;
        game.Money.Added.Subscribe(_ => wages++);
        game.Run(game.Income.IncomeIntervalSeconds * 2.01);
        Assert.Equal(10, wages);

        Open(game);
        Click(game, "Speed Up");
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void The_game_below_gets_no_input()
    {
        using var game = TestGame.AtHome(new() { World = Development });
        game.Open(ViewType.CareerWindowView);
        Open(game);
        foreach (var y in Enumerable.Range(1, 18)) game.World.TapAt(new Vector2(1000, y * 100));
        Pointer.Wheel(new Vector2(540, 900), -3);
        game.Settle();
        Assert.Equal(ViewType.CareerWindowView, game.TopWindow);

        Keyboard.Press(Key.Escape);
        Keyboard.Release(Key.Escape);
        game.Step();
        Assert.False(Singleton.Get<OxaInspector>()!.ShowInspector);
        Assert.Equal(ViewType.CareerWindowView, game.TopWindow);
        game.Escape();
        Assert.Equal(ViewType.MainMenuWindowView, game.TopWindow);
    }

    [Fact]
    public void What_the_panel_switches_off_it_can_switch_on_again()
    {
        using var game = TestGame.AtHome(new() { World = Development });
        Open(game);
        Click(game, "Utils", "Singletons", "Other");
        while (game.World.GuiLines().Any(static line => line.Contains("<Make Inactive>"))) Click(game, "Make Inactive");
        game.World.Press(Key.Escape);
        Assert.False(game.Shows("Windows"));

        Open(game);
        Click(game, "Make Active");
        Assert.True(game.Shows("Windows"));
    }

    [Fact]
    public void A_help_text_names_whom_to_ask()
    {
        var config = new BootstrapConfig { CheckDataAtStart = false, HelpEmail = "help@example.org" };
        using var game = TestGame.AtHome(new() { World = Development, Config = config });
        Open(game);
        Click(game, "Utils", "Screen Shots", "What is this?", "Write an e-mail");
        Assert.StartsWith("mailto:help@example.org?subject=About", Assert.Single(game.OpenedLinks).AbsoluteUri);
    }

    [Fact]
    public void It_opens_while_the_game_loads_and_during_a_tutorial()
    {
        using var game = TestGame.Loading(new() { World = Development, Config = new() { CheckDataAtStart = false, ShowInspector = true } });
        game.Step();
        Assert.Contains("Loading...", game.World.GuiLines());
        Assert.DoesNotContain(game.World.GuiLines(), line => line.StartsWith("Money"));

        game.World.Press(Key.Escape);
        game.FinishStartUp();
        new Newcomer(game).Reach(RowIds.Tutorials.Opening);
        Open(game);
        Assert.Contains(game.World.GuiLines(), line => line.Contains("<Tutorial is Active>"));
    }

    [Fact]
    public void The_gui_stream_emits_once_for_each_pass()
    {
        using var game = TestGame.WithoutWindows();
        var passes = new List<float>();
        game.Get<ILifeCycleService>().OnGUIStream.Subscribe(passes.Add);
        game.Step(3);
        Keyboard.Press(Key.Space);
        game.Step();
        Assert.Equal(5, passes.Count);
        Assert.All(passes, seconds => Assert.Equal(Time.DeltaTime, seconds));
    }

    [Fact]
    public void The_cheats_stay_in_their_places_while_windows_are_delayed()
    {
        using var game = TestGame.AtHome(new() { World = Development });
        Open(game);
        var place = game.World.FindGui("Money").CanvasRect;
        using var delay = game.Windows.AddSoftDelayToken(new DelayToken("drone"));
        game.Step(2);
        Assert.Contains(game.World.GuiLines(), line => line.Contains("Soft Delay Tokens"));
        Assert.Equal(place, game.World.FindGui("Money").CanvasRect);
    }

    private static void Open(TestGame game)
    {
        game.Step(2);
        game.Tap("Inspector");
        game.Step(2);
        Assert.StartsWith("<Close>", game.World.GuiLines()[0]);
    }

    private static void Click(TestGame game, params string[] controls)
    {
        foreach (var control in controls)
        {
            game.World.TapGui(control);
            game.Run(0.5);
        }
    }

    /// <summary>Replaces the number in the field beside that label.</summary>
    private static void Edit(TestGame game, string label, string number)
    {
        var height = game.World.FindGui(label).CanvasRect.Centre.Y;
        game.World.TapAt(new Vector2(450, height));
        game.World.Type(number);
        game.Step();
    }
}
