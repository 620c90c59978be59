using Game.Screens.Main.PlayerLevel;

namespace Game.Screens.Features.PhotoFeed;

/// <summary>The tab that shows the character, and below it the current level and the next.</summary>
public sealed class WoolLevelTab : OxaInnerView
{
    [Inject] private IPlayerService Player { get; set; } = null!;

    protected override GameObject Layout() => new Column
    {
        Name = "LevelPage",
        Place = Place.Grow(),
        Gap = Space.Window,
        Padding = (0, 0, 0, Space.L),
        Children = [Nested(new MuseumView()), Nested(new PlayerLevelUpgradeView())],
    };

    protected override void FillInternal(ViewContext context) => Player.StatisticForLevelViewed = true;
}
