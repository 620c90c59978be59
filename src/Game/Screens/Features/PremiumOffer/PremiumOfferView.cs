/*
 * Shows one timed offer and sells it. FillInternal takes the product from the request, or the one
 * from the last fill if the data is of another kind, and closes the window if there is none or it
 * is already bought. Otherwise it calls FillOffer, starts the countdown and binds the purchase
 * button. A successful purchase closes the window through OnPurchaseResult.
 */
namespace Game.Screens.Features.PremiumOffer;

/// <summary>The popup of one timed offer. It stays open when the offer expires, and closes at once if the player owns it.</summary>
public sealed partial class PremiumOfferView : TypedViewWithCloseButton
{
    /// <summary>
    /// Set by FillOffer. The countdown reads its time from here.
    /// </summary>
    private TimedProductState? _product;

    public override ViewType Type => ViewType.PremiumOfferWindowView;

    [Inject] private IRewardService Rewards { get; set; } = null!;
    [Inject] private ResourceService Resources { get; set; } = null!;
    [Inject] private IIAPService Products { get; set; } = null!;
    [Inject] private ISoundService Sounds { get; set; } = null!;
    [Inject] private OxaCurrencyAnimationService Flights { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    public void FillOffer(TimedProductState state)
    {
        _product = state;
        // Removes the price before the steps that can fail. The new price comes last, so an offer
        // that was filled only in part does not show the price of an earlier one.
        ShowPrice(null);
        var offer = Resources.IAPOfferPrototype.Get(state.Prototype.ID);
        _header.Words = new LocalizationConst(offer.Name);
        _ground.Tone = offer.ParticleType;
        _sparkles.Twinkle(ParticleType.yellow);
        _art.Sprite = Sprite.Find(offer.StoreId);
        if (_art.Sprite is null) Log.Error($"Didn't find content for offer {offer.ID}");

        // Crystals become one sum for the pill, so they get no rows: rewards of 500 and 200
        // crystals give 700 there. The rows show what is left, including replaced things.
        var contents = new OfferContents(offer.Rewards.Select(Rewards.CreateReward));
        _crystals.Fill(contents.Crystals);
        _rewards.Show(contents.Others, (line, reward) => line.Fill(reward));
        ShowPrice(Products.GetIapProductInfo(offer.ID));
    }

    public void SecondUpdate() => _timeLeft.Show(_product?.TimeLeft ?? TimeSpan.Zero);

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        HoldPopups();
        var product = data is Data request ? request.Product : _product;
        if (product is null || Products.IsBought(product.Prototype.ID))
        {
            ForceCloseView();
            return;
        }

        product.NoteSeen();
        Log.Guard(() => FillOffer(product), this);
        // Runs once immediately, so the countdown does not wait a second for its first value. It
        // follows FillOffer because that sets _product.
        Subscribe(LifeCycle.SecondTick, SecondUpdate, andInvoke: true);
        BindClick(_purchaseButton, () => Products.BuyIAPProduct(product.Prototype, OnPurchaseResult, IAPType.offer));
    }

    /// <summary>
    /// Keeps the button and the tag in step. Null clears the button's price and hides the tag.
    /// </summary>
    private void ShowPrice(IapProductInfo? price)
    {
        _purchaseButton.Price = price;
        _priceTag.Active = price is not null;
        _priceTag.Text = price?.PriceString ?? "";
    }

    private void OnPurchaseResult(PURCHASE_STATUS status)
    {
        // After any other status the window stays open, so the player can try again.
        if (status != PURCHASE_STATUS.SUCCESS) return;
        // The animation is given the purchase button, so it is requested before the window closes.
        Flights.RequestCurrencyAnimation(OxaStatType.Cryptals, _purchaseButton);
        Sounds.PlayOneShot(CommonSounds.Gems);
        ForceCloseView();
    }
}
