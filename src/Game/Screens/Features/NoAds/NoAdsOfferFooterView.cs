using Game.Screens.Features.PremiumOffer;

namespace Game.Screens.Features.NoAds;

/// <summary>Advertises the no-ads offer while a video loads, or another timed offer if the player owns no-ads.</summary>
public sealed partial class NoAdsOfferFooterView : OxaInnerView
{
    private Action? _onClick;

    /// <summary>Opens the no-ads offer. If it is not set, the offer's popup is queued.</summary>
    public Action? OpenNoAdsOffer { get; init; }

    [Inject] private IIAPService Products { get; set; } = null!;
    [Inject] private IActiveInShopService OnSale { get; set; } = null!;
    [Inject] private ResourceService Resources { get; set; } = null!;

    protected override void FillInternal(ViewContext context)
    {
        BindClick(NoAdsButton, () => _onClick?.Invoke());
        LateUpdateBind(Products.OnIAPBought);
        LateUpdateReaction(Refresh);
    }

    private void Refresh()
    {
        _onClick = null;
        var isBought = Products.IsBought(Products.NoAdsOfferId);
        var other = isBought ? PickOtherOffer() : null;
        var offer = Resources.IAPOfferPrototype.Get(other?.Prototype.ID ?? Products.NoAdsOfferId);
        GameObject.StandsFor = offer;
        _picture.Picture.Key = other is null ? "no_ads" : offer.Key;
        _name.Words = new LocalizationConst(offer.Name);
        _offerDescription.Words = new LocalizationConst(offer.Description);
        _noAdsCheckMark.Active = isBought && other is null;
        NoAdsButton.Price = _noAdsCheckMark.Active ? null : Products.GetIapProductInfo(offer.ID);
        if (other is null) _onClick = OpenNoAdsOffer ?? ViewService.QueuePopup<NoAdsOfferWindowView.Data>;
        else _onClick = () => ViewService.Show(new PremiumOfferView.Data { Product = other, InitiatedByPlayerInput = true });
    }

    // Only timed offers have a popup to open.
    private TimedProductState? PickOtherOffer() => OnSale.TimedAndUnbought(Products).GetRandom();
}
