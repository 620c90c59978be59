using Game.Tests.Progression;

namespace Game.Tests.Screens.Premium;

/// <summary>What a player does in the premium shop and round its offers.</summary>
internal static class PremiumDriving
{
    public const string Horse = "iap.offer.7", Suitcase = "iap.offer.13", Disco = "iap.offer.14";

    extension(TestGame game)
    {
        public bool Owns(string productId) => game.Get<IIAPService>().IsBought(productId);

        public TimedProductState TimedOffer(string id) =>
            game.Get<IActiveInShopService>().TryGetState(id, out var state) ? (TimedProductState)state : throw new KeyNotFoundException(id);

        /// <summary>Taps one after the other, each when the window before it has come in.</summary>
        public TestGame Follow(params string[] paths)
        {
            foreach (var path in paths)
            {
                game.Tap(path);
                game.Settle();
            }
            return game;
        }

        public void ClickTwice(string path)
        {
            var spot = game.World.FindAll(path).First(game.World.CanReach).CanvasRect.Centre;
            game.World.TapAt(spot);
            game.World.TapAt(spot);
            game.Settle();
        }

        /// <summary>The names of the visible parts of that kind, in the order in which they stand.</summary>
        public string[] Listed<T>() where T : Component => [.. game.World.Canvas.GetAllInChildren<T>().Select(cell => cell.Name)];
    }

    /// <summary>A game at that level, with the announcements of its timed offers closed.</summary>
    public static TestGame AtLevel(int level)
    {
        var game = TestGame.Playing(ProgressionDriving.WithoutAchievements() with { HasTimedOffers = true });
        game.Player.Level.Value = level;
        for (game.Run(1); game.TopWindow == ViewType.PremiumOfferWindowView; game.Run(1)) game.Escape();
        return game;
    }
}
