using System.Diagnostics.CodeAnalysis;

namespace Game.Monetization.CrossPromotion;

/// <summary>Offers of the maker's other games, and links from them.</summary>
public interface ICrossPromoService : IService
{
    CrossPromo.EventsData Events { get; }
    CrossPromo.Supplier.DynamicData Supplier { get; }
    CrossPromo.Receiver.DynamicData Receiver { get; }

    /// <summary>True when a reward is due; <paramref name="pay"/> pays it, once, after it has been shown.</summary>
    bool TryGetReward([NotNullWhen(true)] out Action? pay);

    /// <summary>The player accepted the offer: opens the other game's link.</summary>
    void ActivateCrossPromo();
}
