namespace Game.Tests.Driving;

/// <summary>What a player does in any window, and with videos.</summary>
internal static class ScreenDriving
{
    public const string Charge = Const.Settings.Ads.Charge;

    extension(TestGame game)
    {
        public int VideosLeft => game.Get<IChargeManager>().ChargesLeft(Charge);

        public int VideosWatched => game.Get<IAdService>().AdsWatchedTotal;

        public bool ShowsVideo => game.Shows("SimulatedVideo");

        public List<Uri> OpenedLinks => ((ClosedShell)game.World.Options.Shell).Opened;

        public List<string> TextsIn(string path) => [.. game.Find(path).GetAllInChildren<Label>().Select(label => label.VisibleText)];

        /// <summary>Taps each after the pause that tells a new wish from a double click, and waits for what follows.</summary>
        public TestGame Choose(params string[] controls)
        {
            foreach (var control in controls)
            {
                game.Run(0.6);
                game.Tap(control);
                game.Settle();
            }
            return game;
        }

        /// <summary>Two clicks on one spot, whatever lies there by the second.</summary>
        public TestGame DoubleClick(string control, double secondsApart = 0.15)
        {
            game.Run(0.6);
            var spot = game.World.FindAll(control).First(game.World.CanReach).CanvasRect.Centre;
            game.World.TapAt(spot);
            game.Run(secondsApart);
            game.World.TapAt(spot);
            return game;
        }

        public TestGame WatchVideo(bool toTheEnd = true)
        {
            var player = game.Get<SimulatedVideoPlayer>();
            game.RunUntil(() => player.IsPlaying.CurrentValue);
            if (toTheEnd) game.RunUntil(() => !player.IsPlaying.CurrentValue);
            else player.Close();
            game.Run(SimulatedVideoPlayer.LoadSeconds);
            return game.Settle();
        }

        public void PassOnTimers(TimeSpan span)
        {
            ((Subject<TimeSpan>)game.Get<ITimeSkipService>().Skipped).OnNext(span);
            game.Run(1.5);
        }
    }

    /// <summary>On the main screen, with the first video loaded.</summary>
    public static TestGame Play(TestSetup? setup = null)
    {
        var game = TestGame.Playing(setup ?? ProgressionDriving.WithoutAchievements());
        game.Run(SimulatedVideoPlayer.LoadSeconds + 0.5);
        return game;
    }

    /// <summary>Like <see cref="Play"/>, with no stories in the way.</summary>
    public static TestGame AtHome(TestSetup? setup = null)
    {
        setup ??= new TestSetup();
        setup.Tables.TryAdd("achievements", "[]");
        setup.Tables.TryAdd("stories", "[]");
        return Play(setup);
    }
}
