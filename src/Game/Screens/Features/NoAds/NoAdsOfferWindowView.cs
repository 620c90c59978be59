using Game.Screens.Features.Purchases;

namespace Game.Screens.Features.NoAds;

/// <summary>Sells the no-ads offer. Closes at once if the player owns it.</summary>
public sealed partial class NoAdsOfferWindowView : TypedViewWithCloseButton
{
    private readonly Label _promise = new(Style.Message);
    private readonly StorePriceButton _buyButton = new(ButtonSize.L) { Place = Place.Centre(500, ButtonSize.L.Height) };

    public override ViewType Type => ViewType.NoAdsOfferWindowView;

    [Inject] private IIAPService Products { get; set; } = null!;
    [Inject] private ISoundService Sounds { get; set; } = null!;
    [Inject] private IChargeManager Charges { get; set; } = null!;

    protected override GameObject Layout() => new PopupFrame(
        Texts.Iap6Name, PopupHost.TelevisionSad, width: 780)
    {
        Backdrop = new Halo(2, 0.08f) { Place = Place.Centre(660, 660, y: 290) },
        Gap = Space.XL,
        Children = [_promise, _buyButton],
    };

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        HoldPopups("No Ads Offer (For Propper Background)");
        if (Charges.GetStateBy(Const.Settings.Ads.Charge)?.Prototype is { } limit)
            _promise.Words = Texts.UiNoadsBody.With(limit.MaxCharges, TimeSpan.FromSeconds(limit.SecondsToRecharge).ToOxaString());
        _buyButton.Price = Products.GetIapProductInfo(Products.NoAdsOfferId);
        if (Products.IsBought(Products.NoAdsOfferId)) ForceCloseView();
        else if (_buyButton.Price is { } price)
            BindClick(_buyButton, () => Products.BuyIAPProduct(price.Prototype, OnPurchaseResult, IAPType.offer));
    }

    private void OnPurchaseResult(PURCHASE_STATUS status)
    {
        if (status != PURCHASE_STATUS.SUCCESS) return;
        Sounds.PlayOneShot(CommonSounds.Gems);
        ForceCloseView();
    }
}
