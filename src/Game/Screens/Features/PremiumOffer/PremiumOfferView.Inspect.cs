namespace Game.Screens.Features.PremiumOffer;

public sealed partial class PremiumOfferView
{
    [Inject] private IActiveInShopService ActiveInShop { get; set; } = null!;

    // Opens the window anew, because its button sells the offer that it was opened with.
    protected override void InspectWindow()
    {
        "Active in shop".DuvoLabel().Nl();
        foreach (var offer in ActiveInShop.GetActiveStates().OfType<TimedProductState>())
        {
            if ($"Play {offer.Prototype.ID}".DuvoLabel().Click().Nl()) ViewService.Show(new Data { Product = offer });
        }
    }
}
