using Game.Screens.Features.PhotoFeed.Followers;
using Game.Screens.Features.PhotoFeed.Wall;
using TabButton = Game.Ui.Controls.Toggles.Tab;

namespace Game.Screens.Features.PhotoFeed;

partial class WoolTypedView
{
    private readonly WoolBookTab _wall = new();
    private readonly WoolAchievementsTab _achievements = new();
    private readonly WoolLevelTab _level = new();
    private readonly AlertView _wallAlert = Alert(), _achievementsAlert = Alert(), _levelAlert = Alert();
    private Tabs _tabs = null!;

    protected override GameObject Layout() => new WindowFrame(Texts.UiFeedTitle)
    {
        Children =
        [
            _tabs = new Tabs(
                new TabButton(Texts.UiFeedWall) { Name = "WallTab", Children = [_wallAlert] },
                new TabButton(Texts.UiFeedAchievements) { Name = "AchievementsTab", Children = [_achievementsAlert] },
                new TabButton(Texts.UiFeedLevel) { Name = "LevelTab", Children = [_levelAlert] })
            {
                Page = { Padding = (Space.L, Space.L, Space.L, 0) },
                Children = [_wall, _achievements, _level],
            },
        ],
    };

    // Placed further inside the tab than on a button, because the next tab would cover it.
    private static AlertView Alert() => new() { Place = Place.TopRight(-8, -18, 60, 60).Floating() };
}
