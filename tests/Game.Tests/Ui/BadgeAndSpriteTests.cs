using static Game.Progression.Alerts.AlertStateType;

namespace Game.Tests.Ui;

public sealed class BadgeAndSpriteTests
{
    [Theory]
    [InlineData(New, InProgress, New)]
    [InlineData(InProgress, New, New)]
    [InlineData(None, InProgress, InProgress)]
    [InlineData(Update, None, Update)]
    [InlineData(Update, Finish, Finish)]
    public void Work_in_progress_never_hides_what_waits(AlertStateType old, AlertStateType next, AlertStateType merged) =>
        Assert.Equal(merged, old.And(next));

    [Fact]
    public void Badges_follow_the_money()
    {
        using var game = TestGame.Playing();
        var badge = game.World.Canvas.AddChild(new AlertView());
        foreach (var type in Enum.GetValues<AlertType>()) badge.Check(type);
        game.Money.Set(0);
        Assert.Equal(None, badge.CheckAny(AlertType.AttireTabAlert, AlertType.RespectShopAlert));
        Assert.Null(badge.GameObject.GetInChildren<Image>());

        game.Money.Set(1e6);
        Assert.Equal(Update, badge.CheckAny(AlertType.AdChargeAlert, AlertType.RespectShopAlert, AlertType.AttireTabAlert));
        Assert.Equal("icons/badge_update", badge.GameObject.GetInChildren<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void Every_product_offer_and_thing_has_its_pictures()
    {
        using var game = TestGame.Playing();
        var sprites = game.Get<IOxaSpriteService>();
        var image = new Image();
        foreach (var product in game.Tables.IapProductPrototype.Data.Values) Check(product.ID, () => sprites.SetSprite(image, product));
        foreach (var pack in game.Tables.CoinProductPrototype.Data.Values) Check(pack.ID, () => sprites.SetSprite(image, pack));
        foreach (var thing in game.Tables.PremiumBoosterPrototype.Data.Values) Check(thing.ID, () => sprites.SetSprite(image, thing));
        foreach (var offer in game.Tables.IAPOfferPrototype.Data.Values)
            Check(offer.ID, () => sprites.SetSprite(image, null, null, null, offer));

        void Check(string id, Action show)
        {
            show();
            Assert.True(image.Sprite != Sprite.Missing, id);
        }
    }

    [Fact]
    public void Every_stat_and_possession_has_its_picture_and_an_unknown_key_the_placeholder()
    {
        using var game = TestGame.Playing().ExpectError("Sprite nobody not found");
        var sprites = game.Get<IOxaSpriteService>();
        var image = new Image();
        foreach (var stat in Enum.GetValues<OxaStatType>().Where(stat => stat is <= OxaStatType.Respect or OxaStatType.Ad))
            sprites.SetSprite(image, stat);
        foreach (var currency in Enum.GetValues<ResourceIconType>()) sprites.SetSpriteAsync(image, currency);
        sprites.SetSprite(image, InvestRiskRate.Low);
        Assert.NotSame(Sprite.Missing, image.Sprite);
        sprites.SetPortraitSprite(image, "nobody");
        Assert.Same(Sprite.Missing, image.Sprite);

        game.Player.Gender = Gender.female;
        var outfit = game.Shop.GetPrototypes(RespectBoosterType.attire)[0];
        AssetHandle<Sprite>[] loads =
            [sprites.GetSprite(outfit, null), sprites.GetSprite(RespectBoosterType.realestate, null, out _, true)];
        game.Step(2);
        Assert.Equal([outfit.ID + "_girl", "respectbooster.it.fallback_bgdrop"], loads.Select(load => load.Result?.Name));
    }
}
