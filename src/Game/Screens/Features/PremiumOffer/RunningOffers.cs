namespace Game.Screens.Features.PremiumOffer;

/// <summary>The offers that have a popup of their own.</summary>
public static class RunningOffers
{
    /// <summary>Those that run and are not the player's yet.</summary>
    public static List<TimedProductState> TimedAndUnbought(this IActiveInShopService onSale, IIAPService products) =>
        [.. onSale.GetActiveStates().OfType<TimedProductState>().Where(state => !products.IsBought(state.Prototype.ID))];
}
