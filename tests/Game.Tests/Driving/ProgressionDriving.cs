using Newtonsoft.Json.Linq;

namespace Game.Tests.Driving;

/// <summary>Short ways to bring a game to where a test begins.</summary>
internal static class ProgressionDriving
{
    extension(TestGame game)
    {
        public IPlayerService Player => game.Get<IPlayerService>();

        public ICurrency Money => game.Get<IMoneyService>().Money;

        public ICurrency Cryptals => game.Get<IMoneyService>().PremiumMoney;

        public ResourceService Tables => game.Get<ResourceService>();

        /// <summary>Takes the level without waiting for its popup.</summary>
        public void ReachLevel(int level)
        {
            game.Player.Level.Value = level;
            game.Player.Respect.Value = game.Player.LevelsData.GetRequiredRespectByLevel(level);
            ((Subject<int>)game.Player.LevelGained).OnNext(level);
        }

        public void TakeNextJob()
        {
            var jobs = game.Get<IJobsService>();
            var job = jobs.GetNextJob()!;
            game.Player.AddKnowledge(job.RequiresKnowledge - game.Player.Knowledge.Value);
            game.Player.AddRespect((int)(job.RequiresRespect - game.Player.Respect.Value));
            jobs.OpenJob(job);
        }

        public void BuyNext(RespectBoosterType type)
        {
            var shop = game.Get<IShopService>();
            var item = shop.GetNextAvailableForPurchase(type)!;
            game.Money.Set(game.Money.Value + shop.GetCost(item));
            shop.TryPurchase(item);
            Assert.True(shop.IsBought(item));
        }

        public void ResetGame() => game.Await(game.Get<IResetService>().Reset(ResetType.RefreshBalance));
    }

    /// <summary>A game with a table of the test's own, and without achievements that would pay in between.</summary>
    public static TestSetup With(string table, string rows) => new() { Tables = new() { ["achievements"] = "[]", [table] = $"[{rows}]" } };

    public static TestSetup WithoutAchievements() => With("achievements", "");

    /// <summary>A value as the table reader would hand it over.</summary>
    public static object? Json(string text) => JToken.Parse(text) is var token && token is JValue plain ? plain.Value : token;
}
