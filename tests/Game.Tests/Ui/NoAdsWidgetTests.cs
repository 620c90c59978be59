namespace Game.Tests.Ui;

public sealed class NoAdsWidgetTests
{
    [Fact]
    public void The_purchase_shows_and_hides_objects_when_the_window_changes_but_keeps_the_icon_of_a_button()
    {
        using var game = ProbeWindow.GameWith(ViewType.ShopWindowView, ViewType.NoAdsOfferWindowView);
        var thanks = new EnableIfNoAdsPurchased();
        var offer = new DisableIfNoAdsPurchased();
        var videoIcon = new Image();
        var tick = new GameObject();
        var video = new ButtonWithAdIcon(videoIcon, tick);
        game.World.Canvas.AddChild(new GameObject { Children = [thanks, offer, new Button { Components = [video] }] });
        game.Step();
        video.Fill(ButtonWithAdState.UsedUp);
        Assert.False(thanks.Active);
        Assert.True(offer.Active);
        Assert.True(videoIcon.Active);
        Assert.True(tick.Active);
        Assert.False(video.Button.Interactable);

        var purchases = game.Products;
        purchases.UnlockIAP(purchases.NoAdsOfferId);
        game.Open(ViewType.ShopWindowView);
        video.Fill(ButtonWithAdState.Available);
        Assert.True(thanks.Active);
        Assert.True(offer.Active);
        Assert.True(videoIcon.Active);
        Assert.False(tick.Active);
        Assert.True(video.Button.Interactable);

        game.Open(ViewType.NoAdsOfferWindowView);
        Assert.False(offer.Active);
    }
}
