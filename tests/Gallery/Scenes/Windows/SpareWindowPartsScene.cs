using Game.Screens.Main.IncomeDetails;
using Game.Screens.Main.Settings;
using Game.Screens.Main.Shop;

namespace Gallery.Scenes.Windows;

/// <summary>
/// Parts that no window uses at present: a booster with and without time left, the button that loads a saved copy, and the conditions for
/// buying something.
/// </summary>
internal sealed class SpareWindowPartsScene : Scene
{
    protected override void Build()
    {
        var game = StartGame(TestGame.Playing);
        var (running, missing, load) = (new MoneyTimeMultiplierWithOffer(), new MoneyTimeMultiplierWithOffer(), new GoogleLoadView());
        var conditions = new ShopCellUnlockConditionsList();
        Show(new Column
        {
            Components = [new Box(Fills.Window) { CatchesPointer = true }],
            Padding = Space.XL,
            Gap = Space.L,
            Children = [running, missing, load, conditions],
        });
        running.Fill(new BoosterData { Value = 2, ExpirationTime = game.Now + TimeSpan.FromMinutes(25).Ticks });
        missing.Fill(null);
        load.Fill(new ViewContext(null));
        conditions.Fill([new("Own a sofa", IsCompleted: true), new("Own a cat", IsCompleted: false)]);
    }
}
