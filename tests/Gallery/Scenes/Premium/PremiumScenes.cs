using System.Text.RegularExpressions;
using Game.Screens.Features.NoAds;
using Game.Screens.Features.PremiumOffer.Cells;
using Game.Screens.Features.PremiumShop;

namespace Gallery.Scenes.Premium;

/// <summary>A player whose level is high enough for every offer.</summary>
internal abstract class OffersScene : MainScreenScene
{
    protected override TestSetup Setup => base.Setup with { HasTimedOffers = true };

    protected IEnumerable<IAPOfferPrototype> Offers => Game.Tables.IAPOfferPrototype.Data.Values;

    protected override void Build()
    {
        base.Build();
        Advance(job: 9, attire: 8, ride: 6, house: 8, coins: 48_200);
        Game.Crystals.Set(60);
    }
}

internal sealed class PremiumShopScene : OffersScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("buy a thing", () => Game.Tap("Stuff/Buy"), Seconds: 0.85),
        new("what is owned", () => ScrollToEnd("Stuff")),
        new("coins", () => Game.Tap("CoinsTab")),
        new("crystals", () => Game.Tap("CrystalsTab")),
        new("the test store asks", () => Game.Tap("Packs/Buy")),
        new("bought", () => Game.Tap("Buy"), Seconds: 0.6),
        new("deals", () => Game.Tap("DealsTab"), Seconds: 2),
        new("turn one over", () => Game.Tap("Deals/Info")),
        new("more deals", () => ScrollToEnd("Deals"), Seconds: 2),
        new("sold out", () =>
        {
            foreach (var offer in Offers) Game.Products.UnlockIAP(offer.ID);
            Game.Open(new PremiumShopWindowView.Data(PremiumShopWindowViewTab.Discount));
        }),
    ];

    protected override void Build()
    {
        base.Build();
        Game.GoHome();
        Game.Open(new PremiumShopWindowView.Data(PremiumShopWindowViewTab.Stuff));
    }

    private void ScrollToEnd(string name)
    {
        var list = Game.Find(name).Get<ScrollView>()!;
        list.JumpTo(list.MaxOffset);
    }
}

/// <summary>Every price and every amount of coins and crystals is in the quadrillions.</summary>
internal sealed class PremiumShopRichScene : OffersScene
{
    protected override TestSetup Setup
    {
        get
        {
            var setup = base.Setup;
            foreach (var table in (string[])["premium_booster", "iap", "iapCoins", "active_in_shop"])
            {
                var rows = TestTables.Shipped(table);
                setup.Tables[table] = Regex.Replace(rows, """("Cost"|"(Money|Cryptals)Reward", "Value"): [\d.e+]+""", "$1: 888.8e15");
            }
            return setup;
        }
    }

    protected override IEnumerable<Step> Steps =>
    [
        new("coins", () => Game.Tap("CoinsTab")),
        new("crystals", () => Game.Tap("CrystalsTab")),
        new("deals", () => Game.Tap("DealsTab"), Seconds: 2),
    ];

    protected override void Build()
    {
        base.Build();
        Game.GoHome();
        Game.Money.Set(1.23e15);
        Game.Crystals.Set(1.23e15);
        Game.Open(new PremiumShopWindowView.Data(PremiumShopWindowViewTab.Stuff));
    }
}

internal sealed class PremiumOffersScene : OffersScene
{
    protected override double Seconds => 2;

    protected override IEnumerable<Step> Steps =>
    [
        new("the second", NextPopup),
        new("the third", NextPopup),
        new("at home", () => Game.GoHome()),
        new("more than four", AddDroneOffers),
        new("no ads", () => Game.Tap("NoAds")),
        new("under other windows", ShowFooters),
        new("the things are owned", () =>
        {
            foreach (var thing in Game.Tables.PremiumBoosterPrototype.Data.Values)
                Game.Get<IPremiumShopService>().Grant(thing);
            ShowFooters();
        }),
    ];

    private static NoAdsOfferFooterView Footer() => new() { Place = Place.Centre(1008, 232) };

    private void NextPopup()
    {
        if (Game.TopWindow != ViewType.MainMenuWindowView) Game.Escape();
        Game.Run(1);
    }

    private void AddDroneOffers()
    {
        var row = Game.Tables.DronePrototype.Get("drone.coinpack");
        var now = Game.Get<ILifeCycleService>().GameDateTime;
        Game.Get<IDroneService>().Activate(new DroneInfo { Prototype = row, RewardId = "iap.coins.02", ActivateTime = now });
        Game.Get<IDroneService>().Activate(new DroneInfo { Prototype = row, RewardId = "iap.coins.05", ActivateTime = now });
        Game.Get<IActiveInShopService>().Version.Value++;
    }

    private void ShowFooters()
    {
        var column = World.Canvas.AddChild(new Column { Components = [new Box(Fills.Window)], Gap = Space.XXL, Along = Align.Centre });
        foreach (var offer in Offers.Where(offer => offer.CellType == OfferCellType.big))
            column.GameObject.AddChild(new BigOfferIAPCellView { IsBanner = true }).Fill(offer, new ViewContext(null));
        column.GameObject.AddChild(Footer()).Fill(new ViewContext(null));
        Game.UnlockNoAds();
        column.GameObject.AddChild(Footer()).Fill(new ViewContext(null));
    }
}
