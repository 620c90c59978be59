using Game.Tests.Screens.Goals;

namespace Game.Tests.Screens.Boosters;

/// <summary>The main screen with a video ready and no stories in the way.</summary>
internal static class VideoDriving
{
    public static TestGame AtHome(TestSetup? setup = null)
    {
        setup ??= new TestSetup();
        setup.Tables.TryAdd("achievements", "[]");
        setup.Tables.TryAdd("stories", "[]");
        return GoalsDriving.Play(setup);
    }

    extension(TestGame game)
    {
        public bool ShowsVideo => game.Shows("SimulatedVideo");

        public int VideosWatched => game.Get<IAdService>().AdsWatchedTotal;

        public List<string> TextsIn(string path) => [.. game.Find(path).GetAllInChildren<Label>().Select(label => label.VisibleText)];
    }
}
