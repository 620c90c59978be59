using Game.Screens.Main.IncomeDetails;
using Game.Screens.Main.Settings;

namespace Gallery.Scenes.Windows;

/// <summary>
/// Parts that no window uses at present: a booster with and without time left, the button that loads a saved copy, and tables of pictures.
/// </summary>
internal sealed class SpareWindowPartsScene : Scene
{
    private readonly MoodTable _moods = new();
    private readonly SpritesDictionaryScriptableObject _pictures = new(("iap.offer.1", Sprite.Get("icons/coin")), ("iap.offer.2", Sprite.Get("icons/crystal")));

    protected override IEnumerable<Step> Steps =>
    [
        new("the pages of tables of pictures", () => World.Inspect(() =>
        {
            _moods.Nested_Inspect();
            _pictures.Nested_Inspect();
        })),
    ];

    protected override void Build()
    {
        var game = StartGame(TestGame.Playing);
        var (running, missing, load) = (new MoneyTimeMultiplierWithOffer(), new MoneyTimeMultiplierWithOffer(), new GoogleLoadView());
        Show(new Column
        {
            Components = [new Box(Fills.Window) { CatchesPointer = true }],
            Padding = Space.XL,
            Gap = Space.L,
            Children = [running, missing, load],
        });
        running.Fill(new BoosterData { Value = 2, ExpirationTime = game.Now + TimeSpan.FromMinutes(25).Ticks });
        missing.Fill(null);
        load.Fill(new ViewContext(null));
    }

    private sealed class MoodTable() : EnumeratedAssetBase<HappinessType, Sprite>(
        Sprite.Get("icons/happiness"), null, Sprite.Get("icons/happiness_max"), Sprite.Get("icons/happiness_50"));
}
