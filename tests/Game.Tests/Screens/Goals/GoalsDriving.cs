using Game.Tests.Progression;

namespace Game.Tests.Screens.Goals;

/// <summary>What a player does with goals, naps and videos.</summary>
internal static class GoalsDriving
{
    public const string Charge = Const.Settings.Ads.Charge;

    extension(TestGame game)
    {
        public int VideosLeft => game.Get<IChargeManager>().ChargesLeft(Charge);

        /// <summary>Taps after the pause that tells a new wish from a double click, and waits for what follows.</summary>
        public TestGame Choose(string control)
        {
            game.Run(0.6);
            game.Tap(control);
            return game.Settle();
        }

        /// <summary>Two clicks on one spot, whatever lies there by the second.</summary>
        public void DoubleClick(string control)
        {
            game.Run(0.6);
            var spot = game.Find(control).CanvasRect.Centre;
            game.World.TapAt(spot);
            game.Run(0.15);
            game.World.TapAt(spot);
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
            game.Get<ITimeSkipService>().Skipped.OnNext(span);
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
}
