using Game.Screens.Features.PremiumOffer;

namespace Game.Screens.Features.Drones.Goods;

/// <summary>A pack of coins or crystals from the store.</summary>
public abstract class PackInnerView(DroneOfferType type, IAPType productType, OxaStatType currency, Color amountColor, Gradient ground)
    : DroneInnerView(type)
{
    private IAPProductPrototype _product = null!;

    [Inject] protected DroneLogic Logic { get; private set; } = null!;
    [Inject] private IIAPService Products { get; set; } = null!;

    protected abstract void StopOffering();

    protected override void Show(string rewardId)
    {
        _product = Resources.ProductsOf(productType).First(product => product.ID == rewardId);
        Header = new LocalizationConst(_product.Name);
        Ground.Fill = ground;
        Picture.Key = _product.Key;
        Description.Style = Style.Prize.OneLine.In(amountColor);
        var price = Products.GetIapProductInfo(rewardId);
        var amountInShop = price is null ? null : AmountInShopFor(price);
        OldAmount.Active = amountInShop < _product.Amount;
        OldAmount.Label.Text = Count(amountInShop ?? 0);
        Description.Text = $"{currency.Tag()} {Count(_product.Amount)}";
        BuyButton.Kind = ButtonType.PurchaseIAP;
        BuyButton.IsCostly = true;
        BuyButton.Text = price?.PriceString ?? "";
        BuyButton.Active = price is not null;
        KeepOnOffer();
    }

    protected override void Take() => Products.BuyIAPProduct(_product, OnResult, productType);

    /// <summary>What the shop gives for the same price; null if it has no pack at that price.</summary>
    private double? AmountInShopFor(IapProductInfo price) => Resources.ProductsOf(productType)
        .Where(pack => pack.ActiveInShop && Products.GetIapProductInfo(pack.ID)?.PriceString == price.PriceString)
        .Max(pack => (double?)pack.Amount);

    // As in the shop.
    private string Count(double amount) =>
        currency == OxaStatType.Cryptals ? OfferRewardTexts.CountCrystals(amount) : amount.ToShortOxaString();

    private void OnResult(PURCHASE_STATUS result)
    {
        if (result != PURCHASE_STATUS.SUCCESS) return;
        StopOffering();
        Claim();
    }
}

/// <summary>A pack of coins.</summary>
public sealed class MoneyIAPInnerView()
    : PackInnerView(DroneOfferType.MoneyIAP, IAPType.coin, OxaStatType.Money, Palette.Money, Fills.Picture)
{
    protected override void StopOffering() => Logic.CoinIapPurchased = true;
}

/// <summary>A pack of crystals.</summary>
public sealed class CryptalsIAPInnerView()
    : PackInnerView(DroneOfferType.CryptalsIAP, IAPType.premiumBooster, OxaStatType.Cryptals, Palette.White, Fills.CrystalPicture)
{
    protected override void StopOffering() => Logic.CryptalsIapPurchased = true;
}
