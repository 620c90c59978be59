namespace Game.Tests.Ui;

public sealed class NoAdsWidgetTests
{
    [Fact]
    public void The_purchase_takes_the_video_mark_away_and_switches_objects_with_the_windows()
    {
        using var game = ProbeWindow.GameWith(ViewType.ShopWindowView, ViewType.NoAdsOfferWindowView);
        var (thanks, offer, mark) = (new EnableIfNoAdsPurchased(), new DisableIfNoAdsPurchased(), new Image());
        var video = new ButtonWithAdIcon(mark, done: new GameObject());
        game.World.Canvas.AddChild(new GameObject { Children = [thanks, offer, new Button { Components = [video] }] });
        game.Step();
        video.Fill(ButtonWithAdState.UsedUp);
        Assert.Equal((false, true, true, false), (thanks.Active, offer.Active, mark.Active, video.Button.Interactable));

        var purchases = game.Products;
        purchases.UnlockIAP(purchases.NoAdsOfferId);
        game.Open(ViewType.ShopWindowView);
        video.Fill(ButtonWithAdState.Available);
        Assert.Equal((true, true, false, true), (thanks.Active, offer.Active, mark.Active, video.Button.Interactable));
        game.Open(ViewType.NoAdsOfferWindowView);
        Assert.False(offer.Active);
    }
}
