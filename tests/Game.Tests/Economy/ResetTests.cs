namespace Game.Tests.Economy;

public sealed class ResetTests : EconomyTest
{
    [Theory]
    [InlineData(ResetType.Default)]
    [InlineData(ResetType.RefreshBalance)]
    public void A_reset_leaves_a_new_player_with_a_refund_and_the_money_for_the_rags(ResetType type)
    {
        Setup.InJob("5");
        Setup.Save["PremiumShopService/_boughtProducts"] = $"""["gone", "{RowIds.PremiumBoosters.CryptoCat}"]""";
        Setup.Settings[Const.Settings.CryptalsResetMultiplier] = 0.5;
        var shop = Game.Shop;
        var health = Player.HealthStat.Value;
        var rags = shop.GetNextAvailableForPurchase(RespectBoosterType.attire)!;
        Money.Add(5000);
        Crystals.Add(99);
        shop.TryPurchase(rags);
        Skills.BuySkill("1");
        Game.AddBooster(BoosterType.MoneyIncomeMult, 2);
        Player.HealthStat.MinFraction = 0.9f;

        Game.ResetGame(type);

        var refund = Math.Floor(Tables.PremiumBoosterPrototype.Get(RowIds.PremiumBoosters.CryptoCat).Cost / 2);
        Assert.Equal((rags.RBCost, refund), (Money.Value, Crystals.Value));
        Assert.False(shop.IsBought(rags));
        Assert.False(Game.Get<IPremiumShopService>().IsBought(RowIds.PremiumBoosters.CryptoCat));
        Assert.Equal((0, 0, health), (Player.Respect.Value, Player.Knowledge.Value, Player.HealthStat.Value));
        Assert.False(Player.IsCharacterCreated);
        Assert.Equal(0, Jobs.TotalIncome.CurrentValue);
        Assert.Equal(0, Skills.GetTotalSkillsBonus());
        Assert.Equal(1, Boosters.BoostValue(BoosterType.MoneyIncomeMult));
    }

    [Theory]
    [InlineData(90, 63)]
    [InlineData(65.9, 45)]
    public void The_refund_is_seven_tenths_of_the_whole_price_without_a_rounding_error(double price, double refund)
    {
        Setup.Tables["premium_booster"] = $"[{{ID: 'lamp', Cost: {price.ToString(System.Globalization.CultureInfo.InvariantCulture)}}}]";
        Setup.Save["PremiumShopService/_boughtProducts"] = """["lamp"]""";

        Game.ResetGame();

        Assert.Equal(refund, Crystals.Value);
    }

    [Theory]
    [InlineData(ResetType.Default)]
    [InlineData(ResetType.RefreshBalance)]
    public void After_a_reset_every_event_has_the_handlers_of_a_new_game_even_if_a_service_fails(ResetType type)
    {
        using var game = TestGame.Start(new() { Services = services => services.Bind<FailsToReset>() });
        game.ExpectError(nameof(FailsToReset));
        var hub = game.Get<GameEventsService>();
        var handlers = CountHandlers();
        hub.Invoke(GameEventType.disableAddCryptals);

        var resets = game.Get<OXAResetService>();
        game.Await(resets.ResetByType(type, [game.Get<FailsToReset>(), .. resets.GetResetComponents()]));

        Assert.Equal(handlers, CountHandlers());

        Dictionary<GameEventType, int> CountHandlers() => Enum.GetValues<GameEventType>().ToDictionary(kind => kind, hub.CountHandlers);
    }

    [Fact]
    public void An_event_acts_once_but_its_tutorial_handlers_also_answer_the_skip()
    {
        const GameEventType kind = GameEventType.enableHealthDecline;
        var hub = new GameEventsService();
        var calls = 0;
        Game.ExpectError("torn");
        hub.Subscribe(kind, () => calls++, tutorialEvent: true);
        hub.Subscribe(kind, () => throw new InvalidOperationException("torn"));

        hub.Invoke(kind);
        hub.Invoke(kind);
        Assert.Equal(1, calls);
        Assert.True(hub.TryConsumeEvent(kind));
        Assert.False(hub.TryConsumeEvent(kind));

        hub.Invoke(GameEventType.skipTutorial);
        Assert.Equal(2, calls);
    }

    private sealed class FailsToReset : IResetable
    {
        public Task Reset() => throw new InvalidOperationException(nameof(FailsToReset));
    }
}
