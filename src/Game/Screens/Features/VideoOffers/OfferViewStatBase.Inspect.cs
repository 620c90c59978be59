namespace Game.Screens.Features.VideoOffers;

public abstract partial class OfferViewStatBase
{
    public override void Inspect()
    {
        if ($"Boost {type}".DuvoLabel().Click().Nl()) Offers.GrantStatOffer(Stat, Promised);
        base.Inspect();
    }
}
