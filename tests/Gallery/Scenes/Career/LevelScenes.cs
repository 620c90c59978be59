/*
 * Stages a level gain and the window with the player's level and statistics. Both scenes set up
 * the player through Advance; the first then lets added respect bring up its window, while the
 * second opens its window directly and later changes the values under it.
 */
using Game.Screens.Main.PlayerLevel;

namespace Gallery.Scenes.Career;

/// <summary>The player gains enough respect for the next level.</summary>
internal sealed class LevelUpScene : MainScreenScene
{
    protected override double Seconds => 0.3;

    protected override IEnumerable<Step> Steps => [new("all has come in", () => { }, 1.4)];

    protected override void Build()
    {
        base.Build();
        Player.Gender = Gender.female;
        Advance(job: 1, attire: 3, ride: 0, house: 0, coins: 0);
        // Adds just what is missing: if the next level needs 100 and the player has 30, 70 is
        // added. A next level must exist.
        Player.AddRespect((int)(Player.NextLevelPrototype!.CharLevelReq - Player.Respect.Value));
        Game.AwaitWindow(ViewType.LevelUpWindowView);
    }
}

/// <summary>The player's level and statistics, early in the game and at the highest level.</summary>
internal sealed class PlayerLevelScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("statistics", () => Game.Tap("StatisticsTab")),
        new("the highest level", () =>
        {
            Player.Level.Set(Player.LevelsData.MaxLevel);
            Player.Respect.Value = 1e15;
            // The step before left the statistics open, so the level tab has to be chosen again.
            Game.Tap("LevelTab");
        }),
    ];

    protected override void Build()
    {
        base.Build();
        Advance(job: 2, attire: 1, ride: 1, house: 1, coins: 0);
        Game.Open(new PlayerLevelWindowView.Data(), clearStack: true);
    }
}
