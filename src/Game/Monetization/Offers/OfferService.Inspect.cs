using static Tarnwick.Inspect.duvo;

namespace Modules.Offers;

public sealed partial class OfferService : IDUVO
{
    private EnterExitContext Sections => field ??= new();

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        if (!Sections.IsAnyEntered)
        {
            $"Any Offers: {AnyOffersAvailable()}".DuvoLabel().Nl();
            $"Spread: {_spread.HasCharges} | Mult: {_moneyMult.HasCharges}".DuvoLabel().Nl();
        }

        "Spread".DuvoLabel().Enter_Inspect(_spread).Nl();
        "Money Mult".DuvoLabel().Enter_Inspect(_moneyMult).Nl();
        if ("Random Offer".DuvoLabel().IsEntered().Nl()) InspectPopupOffer();
        if (!Sections.IsAnyEntered && PageIcon.Refresh.Click("Fill up all offers").Nl()) Reset(OfferType.all);
    }

    private void InspectPopupOffer()
    {
        var isThere = TryGetPopupOffer(out _);
        (isThere ? "Got Second Offer" : "No second Offer").DuvoLabel().Nl();
        if (isThere && "Process Offer".DuvoLabel("Hide the second offer").Click().Nl()) OnSecondOfferProcessed();
    }
}
