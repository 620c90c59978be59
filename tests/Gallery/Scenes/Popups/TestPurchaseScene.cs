namespace Gallery.Scenes.Popups;

internal sealed class TestPurchaseScene : Scene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("tap buy", () => Game.Tap("Buy")),
        new("ask for coins", () => Ask(IAPType.coin, "iap.coins.05")),
    ];

    protected override void Build()
    {
        StartGame(TestGame.Playing);
        Ask(IAPType.offer, "iap.offer.13");
    }

    private void Ask(IAPType type, string id)
    {
        Game.AskFor(id, type);
        Game.Settle();
    }
}
