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
        Player.HealthStat.ViewEnabled.Value = Player.HappinessStat.ViewEnabled.Value = false;
    }
}

internal sealed class MainMiddleScene : MainScreenScene
{
    protected override double Seconds => 2.6;

    protected override IEnumerable<Step> Steps =>
    [
        new("coins fly", () => Gain(OxaStatType.Money, () => Money.Money.Add(500)), Seconds: 0.55),
        new("health flies", () => Gain(OxaStatType.Health, () => Player.HealthStat.Add(20)), Seconds: 0.55),
        new("all has landed", () => { }, Seconds: 2),
        new("worn out", () => (Player.HealthStat.Fraction, Player.HappinessStat.Fraction) = (0.1f, 0.3f), Seconds: 2),
    ];

    protected override void Build()
    {
        base.Build();
        Advance(job: 2, attire: 1, ride: 1, house: 0, coins: 1280);
    }

    private void Gain(OxaStatType stat, Action add)
    {
        add();
        Game.Get<ICurrencyAnimationService>().RequestCurrencyAnimation(stat, Game.Find("Character"));
    }
}

internal sealed class MainLateScene : MainScreenScene
{
    protected override double Seconds => 3;

    protected override IEnumerable<Step> Steps => [new("the very top", () => Advance(job: 14, attire: 12, ride: 11, house: 11, coins: 1e15), Seconds: 3)];

    protected override void Build()
    {
        base.Build();
        Advance(job: 9, attire: 8, ride: 6, house: 8, coins: 214e6);
        Money.PremiumMoney.Set(315);
        Player.HealthStat.MinFraction = Player.HappinessStat.MinFraction = 0.25f;
    }
}

internal sealed class MainHomesScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps => Game.Get<IShopService>().GetPrototypes(RespectBoosterType.realestate).Skip(1).Select(house =>
        new Step(house.ID.Split('.')[^1], () => Advance(house.RBTier + 1, house.RBTier, house.RBTier, house.RBTier, house.RBCost), Seconds: 2.2));
}
