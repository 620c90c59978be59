using Game.Screens.Features.PremiumOffer.Cells;

namespace Game.Screens.Features.PremiumShop;

/// <summary>Offer cells in a column, the small ones two in a row. A row stays open for its second cell across big ones.</summary>
public sealed class DiscountGridView : Component
{
    public void Bind(IEnumerable<IAPOfferPrototype> offers, Action<IAPOfferPrototype, IAPOfferCellView> fill)
    {
        Clear();
        GameObject? openRow = null;
        foreach (var offer in offers)
        {
            if (offer.CellType == OfferCellType.big)
            {
                fill(offer, GameObject.AddChild(new BigOfferIAPCellView()));
                continue;
            }

            var row = openRow ?? GameObject.AddChild(new Grid { Name = "Pair", Gap = Space.M });
            openRow = openRow is null ? row : null;
            fill(offer, row.AddChild(new SmallOfferIAPCellView()));
        }
    }

    public void Clear()
    {
        // They are destroyed at the end of the frame, and must take no room until then.
        foreach (var child in GameObject.Children) child.Active = false;
        GameObject.DestroyChildren();
    }

    protected override GameObject Layout() => new Column { Name = "Offers", Gap = 20 };
}
