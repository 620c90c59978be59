/*
 * Starts the game in its playing state and gives derived scenes a shortcut to a player with a
 * history. Advance goes through the game's own shop and job services, so belongings, respect and
 * level agree with each other. It needs the game that Build starts, so derived scenes call
 * base.Build first.
 */
using Game.Screens.Main.MainMenu;

namespace Gallery.Scenes.MainMenu;

/// <summary>The main screen of the real game, and the means to give its player a past.</summary>
internal abstract class MainScreenScene : Scene
{
    protected TestGame Game { get; private set; } = null!;

    protected IPlayerService Player => Game.Get<IPlayerService>();

    protected IMoneyService Money => Game.Get<IMoneyService>();

    protected virtual TestSetup Setup => new() { Tables = { ["achievements"] = "[]", ["stories"] = "[]" } };

    protected override void Build() => Game = StartGame(TestGame.Playing, Setup);

    /// <summary>Takes jobs and buys things up to these rungs, with the level that they bring but without its popups.</summary>
    protected void Advance(int job, int attire, int ride, int house, double coins)
    {
        var jobs = Game.Get<IJobsService>();
        // The highest level stands in while things are bought and jobs are taken, so no level is
        // reached on the way. The real level is worked out from the respect at the end.
        Player.Level.Value = Player.LevelsData.MaxLevel;
        (Player.HealthStat.Fraction, Player.HappinessStat.Fraction) = (0.72f, 0.81f);
        BuyUpTo(RespectBoosterType.attire, attire);
        BuyUpTo(RespectBoosterType.ride, ride);
        BuyUpTo(RespectBoosterType.realestate, house);
        while (!jobs.IsJobUnlocked($"{job}") && jobs.GetNextJob() is { } next)
        {
            // Requirements lift a value but don't lower it: with 50 respect and 80 required it
            // becomes 80, while 90 stays 90.
            Player.Knowledge.Value = Math.Max(Player.Knowledge.Value, next.RequiresKnowledge);
            Player.Respect.Value = Math.Max(Player.Respect.Value, next.RequiresRespect);
            jobs.OpenJob(next);
        }

        Player.Level.Value = Player.LevelsData.GetLevel(Player.Respect.Value);
        (Player.HealthStat.Fraction, Player.HappinessStat.Fraction) = (0.72f, 0.81f);
        Money.Money.Set(coins);
        Game.Open(new MainMenuWindowView.Data());
    }

    private void BuyUpTo(RespectBoosterType type, int tier)
    {
        var shop = Game.Get<IShopService>();
        foreach (var item in shop.GetPrototypes(type).Where(item => item.RBTier <= tier && !shop.IsBought(item)))
        {
            // Exactly the price is put in the purse before each purchase. Whatever remains is
            // overwritten by the coins that Advance sets last.
            Money.Money.Set(shop.GetCost(item));
            shop.TryPurchase(item);
        }
    }
}
