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
        var more = price is null ? "" : CompareWithShop(price);
        Description.Text = $"{currency.Tag()} {_product.Amount.ToShortOxaString()} {more}".TrimEnd();
        BuyButton.Kind = ButtonType.PurchaseIAP;
        BuyButton.Text = price?.PriceString ?? "";
        BuyButton.Active = price is not null;
        KeepOnOffer();
    }

    protected override void Take() => Products.BuyIAPProduct(_product, OnResult, productType);

    /// <summary>Says how much more the pack holds than the shop's for the same price; empty if the shop has no smaller one.</summary>
    private string CompareWithShop(IapProductInfo price)
    {
        var amountInShop = Resources.ProductsOf(productType)
            .Where(product => product.ActiveInShop && Products.GetIapProductInfo(product.ID)?.PriceString == price.PriceString)
            .Select(product => product.Amount)
            .DefaultIfEmpty()
            .Max();
        return amountInShop > 0 && amountInShop < _product.Amount
            ? $"+{(_product.Amount / amountInShop - 1) * 100:0}%".Colored(Palette.Good).Size((int)Style.Heading.Size)
            : "";
    }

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
