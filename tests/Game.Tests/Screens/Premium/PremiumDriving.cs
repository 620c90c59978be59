namespace Game.Tests.Screens.Premium;

/// <summary>What a player does in the premium shop and round its offers.</summary>
internal static class PremiumDriving
{
    public const string Horse = "iap.offer.7", Suitcase = "iap.offer.13", Disco = "iap.offer.14";

    extension(TestGame game)
    {
        public bool Owns(string productId) => game.Products.IsBought(productId);

        public TimedProductState TimedOffer(string id) =>
            game.Get<IActiveInShopService>().TryGetState(id, out var state) ? (TimedProductState)state : throw new KeyNotFoundException(id);

        /// <summary>The names of the visible parts of that kind, in the order in which they stand.</summary>
        public string[] Listed<T>() where T : Component => [.. game.World.Canvas.GetAllInChildren<T>().Select(cell => cell.Name)];
    }

    /// <summary>A game at that level, with the announcements of its timed offers closed.</summary>
    public static TestGame AtLevel(int level)
    {
        var game = TestGame.Playing(TestSetup.WithoutAchievements() with { HasTimedOffers = true });
        game.Player.Level.Value = level;
        return game.GoHome();
    }
}
