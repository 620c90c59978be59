using Game.Screens.Main.MainMenu;

namespace Gallery.Scenes;

/// <summary>Starts the whole game on its main screen. Derived scenes can give the player jobs, items and money.</summary>
internal abstract class MainScreenScene : Scene
{
    protected IPlayerService Player => Game.Player;

    protected virtual TestSetup Setup => TestSetup.Quiet();

    protected override void Build() => StartGame(TestGame.Playing, Setup);

    /// <summary>Takes jobs and buys items up to these tiers. The player also gets the matching level, but without its popups.</summary>
    protected void Advance(int job, int attire, int ride, int house, double coins)
    {
        Player.Level.Set(Player.LevelsData.MaxLevel);
        BuyUpTo(RespectBoosterType.attire, attire);
        BuyUpTo(RespectBoosterType.ride, ride);
        BuyUpTo(RespectBoosterType.realestate, house);
        while (!Game.Jobs.IsJobUnlocked($"{job}") && Game.Jobs.GetNextJob() is not null) Game.TakeNextJob();

        Player.Level.Set(Player.LevelsData.GetLevel(Player.Respect.Value));
        SetStats(health: 0.72f, happiness: 0.81f);
        Game.Money.Set(coins);
        Game.Open(new MainMenuWindowView.Data());
    }

    protected void SetStats(float health, float happiness)
    {
        Player.HealthStat.Fraction = health;
        Player.HappinessStat.Fraction = happiness;
    }

    private void BuyUpTo(RespectBoosterType type, int tier)
    {
        while (Game.Shop.GetNextAvailableForPurchase(type)?.RBTier <= tier) Game.BuyNext(type);
    }
}
