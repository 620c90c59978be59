namespace Gallery.Scenes.Popups;

internal sealed class TestPurchaseScene : Scene
{
    private TestGame _game = null!;

    protected override IEnumerable<Step> Steps =>
    [
        new("tap buy", () => _game.Tap("Buy")),
        new("ask for coins", () => Ask(IAPType.coin, "iap.coins.05")),
    ];

    protected override void Build()
    {
        _game = StartGame(TestGame.Playing);
        Ask(IAPType.offer, "iap.offer.13");
    }

    private void Ask(IAPType type, string id)
    {
        _game.Get<IIAPService>().BuyIAPProduct(_game.Get<ResourceService>().ProductsOf(type).Single(row => row.ID == id), null, type);
        _game.Settle();
    }
}
