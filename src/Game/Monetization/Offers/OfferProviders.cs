namespace Modules.Offers;

/// <summary>Chooses one of the offers that have charges left.</summary>
public interface IOfferProvider
{
    IOfferState? GetOffer(IReadOnlyList<IOfferState> offers);
}

/// <summary>Picks at random, by weight and charges left.</summary>
public sealed class WeightedOfferProvider : IOfferProvider
{
    public IOfferState? GetOffer(IReadOnlyList<IOfferState> offers) =>
        offers.Where(offer => offer.Charges > 0).ToList().GetRandomByWeight(offer => offer.GetWeight());
}

/// <summary>Takes the offers in turn.</summary>
public sealed class NextOfferProvider : IOfferProvider
{
    private int _index;

    public IOfferState? GetOffer(IReadOnlyList<IOfferState> offers)
    {
        for (var tried = 0; tried < offers.Count; tried++)
        {
            _index = (_index + 1) % offers.Count;
            if (offers[_index].Charges > 0) return offers[_index];
        }

        return null;
    }
}
