/*
 * Shows a pack of currency with its store price. The base class fills the cell and derives
 * Efficiency, while the subclasses supply icon, colours and number format. Clicks on BuyButton and
 * the choice of the pack with the sticker are left to the owner of the cell. CoinsCellView also
 * hides itself without a price, whereas IapCellView does not change its visibility.
 */
using Game.Screens.Features.PremiumOffer;
using Game.Screens.Features.Purchases;

namespace Game.Screens.Features.PremiumShop;

/// <summary>One pack: its picture, name, amount and store price.</summary>
public abstract class PackCellView(string currencyIcon, Color amountColor, Gradient ground) : InnerViewGeneric<IAPProductPrototype>
{
    private readonly PictureTile _picture = new(margin: 11) { Place = Place.Top(14, 222, sides: 14), Ground = ground };
    private readonly Label _name = new(Style.Body.OneLine.Centred.In(Palette.Mist)) { Place = Place.Top(248, 44, sides: 22) };
    private readonly IconLabel _count = new(currencyIcon, default, Style.PopupTitle.OneLine.In(amountColor))
    {
        Place = Place.Top(298, 72, sides: 22),
    };
    private readonly GameObject _bestPriceSticker = new("BestPrice")
    {
        Place = Place.TopRight(-3, -14, 210, 56),
        Rotation = -6,
        Components = [new Box(Fills.BestPrice, 12) { Rim = Elevation.Rim }],
        Children = [new Label(Texts.UiPremiumBest, Style.Small.OneLine) { Place = Place.Inset(left: Space.S, right: Space.S) }],
    };

    public StorePriceButton BuyButton { get; } = new(ButtonSize.S) { Place = Place.Bottom(20, ButtonSize.S.Height, Space.L) };

    /// <summary>Amount divided by price; 0 if the pack has no price.</summary>
    public double Efficiency { get; private set; }

    [Inject] private IRewardService Rewards { get; set; } = null!;
    [Inject] private IIAPService Products { get; set; } = null!;

    /// <summary>
    /// Filling the cell does not reset the sticker, so the owner must also pass false when another
    /// pack becomes the best.
    /// </summary>
    public void SetBestPriceStickerEnabled(bool isEnabled) => _bestPriceSticker.Active = isEnabled;

    /// <summary>
    /// Turns the amount into the text of the cell. It receives 0 if the reward has no info.
    /// </summary>
    protected abstract string Format(double amount);

    protected override GameObject Layout() => new("Pack")
    {
        Place = Place.Sized(height: 496),
        Components = [new Card(Fills.DarkCard)],
        Children = [_picture, _name, _count, BuyButton, _bestPriceSticker],
    };

    protected override void FillInternal(IAPProductPrototype data, ViewContext context)
    {
        Name = data.ID;
        // Efficiency and price are reset first, so a cell that is filled again does not keep the
        // values of its earlier pack if there is no price or a later step throws.
        Efficiency = 0;
        BuyButton.Price = null;
        _picture.Picture.Key = data.Key;
        _name.Words = new LocalizationConst(data.Name);
        // Takes the first reward alone, so a pack needs at least one. Without info the amount
        // counts as 0.
        var amount = Rewards.CreateReward(data.Rewards[0]).Info?.Value ?? 0;
        _count.Text = Format(amount);
        BuyButton.Price = Products.GetIapProductInfo(data.ID);
        // Without a price the 0 from above remains. An amount of 500 at a price of 4 gives 125.
        // Values are comparable only between packs of the same currency.
        if (BuyButton.Price is { } info) Efficiency = amount / info.Price;
    }
}

/// <summary>A pack of coins. Hidden if it has no price.</summary>
public sealed class CoinsCellView() : PackCellView("coin", Palette.Money, Fills.Picture)
{
    protected override string Format(double amount) => amount.ToShortOxaString();

    protected override void FillInternal(IAPProductPrototype data, ViewContext context)
    {
        // Has to come first, because it sets the price that decides the visibility. Active is
        // written in both cases, so a later fill with a price shows the cell again.
        base.FillInternal(data, context);
        Active = BuyButton.Price is not null;
    }
}

/// <summary>A pack of crystals.</summary>
public sealed class IapCellView() : PackCellView("crystal", Palette.White, Fills.CrystalPicture)
{
    /// <summary>
    /// Writes 12500 in full, since it is not above 99,999, while CoinsCellView uses the short form
    /// for every amount.
    /// </summary>
    protected override string Format(double amount) => OfferRewardTexts.CountCrystals(amount);
}
