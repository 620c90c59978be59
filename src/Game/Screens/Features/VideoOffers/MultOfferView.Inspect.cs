namespace Game.Screens.Features.VideoOffers;

public sealed partial class MultOfferView
{
    public override void Inspect()
    {
        if (OfferState is null) "No more income offers today".DuvoLabel().WriteWarning();
        base.Inspect();
    }
}
