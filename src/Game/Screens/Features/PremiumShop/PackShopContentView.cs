namespace Game.Screens.Features.PremiumShop;

/// <summary>A tab with store packs of one currency. A sticker marks the pack with the lowest price per unit.</summary>
public abstract class PackShopContentView<TCell>(IAPType catalogue, OxaStatType currency, CommonSounds sound) : OxaInnerView
    where TCell : PackCellView, new()
{
    private readonly CellList<TCell> _table = new(() => new()) { Components = [new Grid { Gap = Space.M, RowGap = 22 }] };

    [Inject] private ResourceService Resources { get; set; } = null!;
    [Inject] private IIAPService Products { get; set; } = null!;
    [Inject] private ISoundService Sounds { get; set; } = null!;
    [Inject] private OxaCurrencyAnimationService Flights { get; set; } = null!;

    public void UpdateTable(ViewContext context)
    {
        var onSale = Resources.ProductsOf(catalogue).Where(pack => pack.ActiveInShop && !(pack.Permanent && Products.IsBought(pack.ID)));
        _table.Show(onSale.OrderBy(pack => pack.ID, StringComparer.Ordinal), (cell, pack) =>
        {
            cell.Fill(pack, context);
            cell.BindClick(cell.BuyButton, () => Buy(pack, cell));
        });
        var best = _table.Instances.Where(cell => cell.Efficiency > 0).MaxBy(cell => cell.Efficiency);
        foreach (var cell in _table.Instances) cell.SetBestPriceStickerEnabled(cell == best);
    }

    protected override GameObject Layout() =>
        new ScrollList { Name = "Packs", Items = { Padding = (0, Space.L) }, Children = [_table] };

    protected override void FillInternal(ViewContext context)
    {
        LateUpdateBind(Products.OnIAPBought);
        LateUpdateReaction(() => UpdateTable(context));
    }

    private void Buy(IAPProductPrototype pack, TCell cell) => Products.BuyIAPProduct(pack, status =>
    {
        if (status != PURCHASE_STATUS.SUCCESS) return;
        Flights.RequestCurrencyAnimation(currency, cell.BuyButton);
        Sounds.PlayOneShot(sound);
    }, catalogue);
}

/// <summary>The tab of the packs of coins.</summary>
public sealed class CoinsShopContentView() : PackShopContentView<CoinsCellView>(IAPType.coin, OxaStatType.Money, CommonSounds.PremiumStuff);

/// <summary>The tab of the packs of crystals.</summary>
public sealed class IapShopContentView()
    : PackShopContentView<IapCellView>(IAPType.premiumBooster, OxaStatType.Cryptals, CommonSounds.Gems);
