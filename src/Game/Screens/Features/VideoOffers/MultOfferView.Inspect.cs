namespace Game.Screens.Features.VideoOffers;

public sealed partial class MultOfferView
{
    public override void Inspect()
    {
        if (OfferState is null) "No more income offers today".DuvoLabel().WriteWarning();
        if (RunningBooster is null) $"Income booster {BoosterId} is not running".DuvoLabel().WriteWarning();
        base.Inspect();
    }
}
