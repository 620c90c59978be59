using Game.Screens.Main.MainMenu;

namespace Gallery.Scenes;

/// <summary>The main screen of the real game, and the means to give its player a past.</summary>
internal abstract class MainScreenScene : Scene
{
    protected IPlayerService Player => Game.Player;

    protected virtual TestSetup Setup => TestSetup.Quiet();

    protected override void Build() => StartGame(TestGame.Playing, Setup);

    /// <summary>Takes jobs and buys things up to these rungs, with the level that they bring but without its popups.</summary>
    protected void Advance(int job, int attire, int ride, int house, double coins)
    {
        Player.Level.Value = Player.LevelsData.MaxLevel;
        BuyUpTo(RespectBoosterType.attire, attire);
        BuyUpTo(RespectBoosterType.ride, ride);
        BuyUpTo(RespectBoosterType.realestate, house);
        while (!Game.Jobs.IsJobUnlocked($"{job}") && Game.Jobs.GetNextJob() is not null) Game.TakeNextJob();

        Player.Level.Value = Player.LevelsData.GetLevel(Player.Respect.Value);
        (Player.HealthStat.Fraction, Player.HappinessStat.Fraction) = (0.72f, 0.81f);
        Game.Money.Set(coins);
        Game.Open(new MainMenuWindowView.Data());
    }

    private void BuyUpTo(RespectBoosterType type, int tier)
    {
        while (Game.Shop.GetNextAvailableForPurchase(type)?.RBTier <= tier) Game.BuyNext(type);
    }
}
