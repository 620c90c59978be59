namespace Game.Ui.Widgets;

/// <summary>
/// Shows or hides its object depending on whether the player has bought "no ads". It checks this whenever another window is on top.
/// </summary>
public abstract class NoAdsSwitch : GameBehaviour
{
    [Inject] private IAdService Ads { get; set; } = null!;

    protected abstract void Refresh(ViewType topWindow, bool isBought);

    protected override void OnStarted() =>
        Subscribe(ViewService.LatestTopVisibleView, top => Refresh(top, Ads.NoAdsBought));
}

/// <summary>Shows its object only if "no ads" has been bought.</summary>
public sealed class EnableIfNoAdsPurchased : NoAdsSwitch
{
    protected override void Refresh(ViewType topWindow, bool isBought) => Active = isBought;
}

/// <summary>Hides its object for good once "no ads" has been bought and the window of that offer is on top.</summary>
public sealed class DisableIfNoAdsPurchased : NoAdsSwitch
{
    protected override void Refresh(ViewType topWindow, bool isBought)
    {
        if (isBought && topWindow == ViewType.NoAdsOfferWindowView) Active = false;
    }
}
