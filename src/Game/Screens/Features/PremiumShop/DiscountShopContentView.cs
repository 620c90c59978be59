namespace Game.Screens.Features.PremiumShop;

/// <summary>The tab with the offers on sale: first the timed ones, then a repeating pattern of two small ones and a big one.</summary>
public sealed class DiscountShopContentView : OxaInnerView
{
    private const int SmallBetweenBig = 2;

    private readonly DiscountGridView _grid = new();
    private readonly Column _soldOut = new()
    {
        Name = "SoldOut",
        Padding = (Space.XXL, 360, Space.XXL, 0),
        Gap = Space.XL,
        Children = [new Icon("shop", 240) { Material = Looks.SwitchedOff }, new Label(Texts.UiPremiumNodeals, Style.Lead.Centred)],
    };

    [Inject] private ResourceService Resources { get; set; } = null!;
    [Inject] private IIAPService Products { get; set; } = null!;
    [Inject] private IActiveInShopService OnSale { get; set; } = null!;

    /// <summary>
    /// Sorts offers into the pattern of two small ones and a big one. A bought small offer leaves a gap in the pattern, so that the others
    /// keep their positions.
    /// </summary>
    public static IEnumerable<IAPOfferPrototype> InterleaveSizes(IEnumerable<IAPOfferPrototype> offers, Func<string, bool> isBought)
    {
        var sizes = offers.ToLookup(offer => offer.CellType);
        var big = new Queue<IAPOfferPrototype>(sizes[OfferCellType.big].Where(offer => !isBought(offer.ID)));
        foreach (var pair in sizes[OfferCellType.small].Chunk(SmallBetweenBig))
        {
            foreach (var small in pair.Where(offer => !isBought(offer.ID))) yield return small;
            if (big.TryDequeue(out var next)) yield return next;
        }
        foreach (var rest in big) yield return rest;
    }

    public void UpdateGrid()
    {
        var isTimed = Resources.IAPOfferPrototype.Data.Values
            .Select(offer => (Offer: offer, State: OnSale.TryGetState(offer.ID, out var state) ? state : null))
            .Where(entry => entry.State?.IsActive() == true)
            .ToLookup(entry => entry.State is TimedProductState, entry => entry.Offer);
        List<IAPOfferPrototype> offers =
            [.. isTimed[true].Where(offer => !Products.IsBought(offer.ID)), .. InterleaveSizes(isTimed[false], Products.IsBought)];
        _soldOut.Active = offers.Count == 0;
        _grid.Bind(offers, (offer, cell) =>
        {
            cell.Fill(offer, ViewContexCurrent);
            cell.BindClick(cell.BuyButton, () => Products.BuyIAPProduct(offer, null, IAPType.offer));
        });
    }

    protected override GameObject Layout() =>
        new ScrollList { Name = "Deals", Items = { Padding = (0, 20, 0, Space.L) }, Children = [_grid, _soldOut] };

    protected override void FillInternal(ViewContext context)
    {
        LateUpdateBind(Products.OnIAPBought);
        LateUpdateReaction(UpdateGrid);
    }
}
