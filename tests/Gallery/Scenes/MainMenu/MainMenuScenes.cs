/*
 * Shows the main screen at different points of a player's life, from the first job to the very
 * top, and also its homes, seasonal decorations and top bars. The scenes start the game through
 * the inherited Build, and most then call Advance to hand the player jobs, belongings and coins.
 * Steps change that running game further, so their order matters: each begins where the one before
 * it ended.
 */
using Game.Screens.Main.Scenery;
using Game.Screens.Main.TopBars;

namespace Gallery.Scenes.MainMenu;

internal sealed class MainFirstMinuteScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("tap boosters", () => Game.Tap("Dock/Boosters")),
        new("first job", () => Advance(job: 1, attire: 0, ride: 0, house: 0, coins: 10), Seconds: 2.5),
        new("tap the heart", () => Game.Tap("HealthGauge")),
    ];

    protected override void Build()
    {
        base.Build();
        // Both stats start hidden, so the opening picture is that of a player who hasn't met them
        // yet.
        Player.HealthStat.ViewEnabled.Value = false;
        Player.HappinessStat.ViewEnabled.Value = false;
    }
}

internal sealed class MainMiddleScene : MainScreenScene
{
    protected override double Seconds => 2.6;

    /// <summary>
    /// The waits of 0.55 seconds are short enough to catch the coins and hearts in flight; the
    /// empty step then gives them 2 seconds to land.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
    [
        new("coins fly", () => Gain(OxaStatType.Money, () => Game.Money.Add(500)), Seconds: 0.55),
        new("health flies", () => Gain(OxaStatType.Health, () => Player.HealthStat.Add(20)), Seconds: 0.55),
        new("all has landed", () => { }, Seconds: 2),
        new("worn out", () => SetStats(health: 0.1f, happiness: 0.3f), Seconds: 2),
        new("point at the heart", () => Pointer.Move(Game.Find("HealthGauge").CanvasRect.Centre)),
    ];

    protected override void Build()
    {
        base.Build();
        Advance(job: 2, attire: 1, ride: 1, house: 0, coins: 1280);
    }

    /// <summary>
    /// Changes the stat first and then requests the flight from the character, so the new amount is
    /// already in place when the animation begins.
    /// </summary>
    private void Gain(OxaStatType stat, Action add)
    {
        add();
        Game.Get<ICurrencyAnimationService>().RequestCurrencyAnimation(stat, Game.Find("Character"));
    }
}

internal sealed class MainLateScene : MainScreenScene
{
    protected override double Seconds => 3;

    protected override IEnumerable<Step> Steps =>
    [
        new("point at the face", () => Pointer.Move(Game.Find("HappinessGauge").CanvasRect.Centre)),
        new("point at the heart", () => Pointer.Move(Game.Find("HealthGauge").CanvasRect.Centre)),
        new("the very top", () =>
        {
            // Without this the pointer would still rest on the heart, and its hover would be in
            // the picture of the very top.
            Pointer.Leave();
            // Advance can be called again with higher rungs: it goes on from what the player
            // already has. The 1e15 coins test how the counters cope with a very long number.
            Advance(job: 14, attire: 12, ride: 11, house: 11, coins: 1e15);
        }, Seconds: 3),
    ];

    protected override void Build()
    {
        base.Build();
        Advance(job: 9, attire: 8, ride: 6, house: 8, coins: 214e6);
        Game.Crystals.Set(315);
        // Grants every premium booster directly through the service, with no purchase and no cost
        // in crystals.
        foreach (var thing in Game.Tables.PremiumBoosterPrototype.Data.Values) Game.Get<IPremiumShopService>().Grant(thing);
        Player.HealthStat.MinFraction = 0.25f;
        Player.HappinessStat.MinFraction = 0.25f;
    }
}

internal sealed class MainHomesScene : MainScreenScene
{
    /// <summary>
    /// The list is read from the running game's shop, so it can't be enumerated before Build. The
    /// first house gets no step. A step is named after the last part of the ID, so "a.b.villa"
    /// would become "villa".
    /// </summary>
    protected override IEnumerable<Step> Steps => Game.Shop.GetPrototypes(RespectBoosterType.realestate).Skip(1)
        .Select(house => new Step(house.ID.Split('.')[^1], () => MoveInto(house.RBTier, house.RBCost), Seconds: 2.2));

    /// <summary>
    /// Job, clothes and ride rise with the house, so each home is seen with a player who fits it. A
    /// house of tier 3 comes with job 4.
    /// </summary>
    private void MoveInto(int tier, double coins) => Advance(job: tier + 1, attire: tier, ride: tier, house: tier, coins);
}

internal sealed class MainSeasonsScene : MainScreenScene
{
    /// <summary>
    /// Each step loads another decoration into the same view, and takes its name from the last
    /// segment of the key.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
        new[] { SpecialEventsView.Christmass, SpecialEventsView.Valentine, SpecialEventsView.Helloween }.Select(key =>
            new Step(Path.GetFileName(key), () => Game.Find("SpecialEvents").Get<SpecialEventsView>()!.Load(key), Seconds: 0.3));
}

internal sealed class TopBarsScene : MainScreenScene
{
    private readonly List<ButtonWithToolTip> _prices = [];

    protected override IEnumerable<Step> Steps =>
        [new("buy", () => _prices.ForEach(price => price.Play(canPlayAgain: false)), Seconds: 0.3)];

    protected override void Build()
    {
        base.Build();
        Advance(job: 5, attire: 4, ride: 3, house: 3, coins: 86_400);
        TopBarView[] bars =
        [
            new TopCommonView { DefaultScrollPosition = 1 },
            new TopLevelView { HasAdCharges = true, HasSettings = true },
            new PremiumTopView(),
        ];
        _prices.AddRange(new ButtonWithToolTip(ButtonSize.S), new ButtonWithToolTip());
        Show(new Box(Fills.Window)
        {
            Components = [new Column { Gap = Space.XL }],
            Children = [.. bars, new Row { Along = Align.Centre, Gap = Space.XL, Children = [.. _prices] }],
        });
        // Prices and bars are filled after Show, once they are part of the scene. Each bar also
        // gets a fixed height of 120, since the column stacks them.
        _prices.ForEach(price => price.Fill(2450));
        foreach (var bar in bars)
        {
            bar.Place = Place.Sized(height: 120);
            bar.Fill(new ViewContext(null));
        }
    }
}
