using Game.Screens.Features.PremiumOffer.Cells;

namespace Game.Screens.Features.PremiumShop;

/// <summary>
/// A column of offer cells, with two small ones in a row. If a big cell follows the first small one, the next small one still joins
/// the row above it.
/// </summary>
public sealed class DiscountGridView : Component
{
    public void Bind(IEnumerable<IAPOfferPrototype> offers, Action<IAPOfferPrototype, IAPOfferCellView> fill)
    {
        var earlier = GameObject.GetAllInChildren<SmallOfferIAPCellView>().ToDictionary(cell => cell.Name);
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
            var cell = row.AddChild(new SmallOfferIAPCellView());
            fill(offer, cell);
            if (earlier.TryGetValue(cell.Name, out var same)) cell.TurnLike(same);
        }
    }

    public void Clear()
    {
        // Destroyed objects stay in the layout until the end of the frame, unless they are inactive.
        foreach (var child in GameObject.Children) child.Active = false;
        GameObject.DestroyChildren();
    }

    protected override GameObject Layout() => new Column { Name = "Offers", Gap = 20 };
}
