namespace Game.Screens.Features.PremiumOffer;

/// <summary>Selects the timed offers, each of which has its own popup.</summary>
public static class RunningOffers
{
    /// <summary>The active timed offers that the player has not bought.</summary>
    public static List<TimedProductState> TimedAndUnbought(this IActiveInShopService onSale, IIAPService products) =>
        [.. onSale.GetActiveStates().OfType<TimedProductState>().Where(state => !products.IsBought(state.Prototype.ID))];
}
