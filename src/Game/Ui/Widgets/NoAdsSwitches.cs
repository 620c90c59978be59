namespace Game.Ui.Widgets;

/// <summary>Switches its object by the purchase that ends the videos, whenever another window comes to the top.</summary>
public abstract class NoAdsSwitch : GameBehaviour
{
    [Inject] private IAdService Ads { get; set; } = null!;

    protected abstract void Follow(ViewType topWindow, bool isBought);

    protected override void OnStarted() =>
        Subscribe(ViewService.LatestTopVisibleView, top => Follow(top, Ads.NoAdsBought));
}

/// <summary>Shows its object only to a player who has bought the end of the videos.</summary>
public sealed class EnableIfNoAdsPurchased : NoAdsSwitch
{
    protected override void Follow(ViewType topWindow, bool isBought) => Active = isBought;
}

/// <summary>Takes its object away for good once the offer's own window is on top after the purchase.</summary>
public sealed class DisableIfNoAdsPurchased : NoAdsSwitch
{
    protected override void Follow(ViewType topWindow, bool isBought)
    {
        if (isBought && topWindow == ViewType.NoAdsOfferWindowView) Active = false;
    }
}
