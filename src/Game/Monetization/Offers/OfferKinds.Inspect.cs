namespace Modules.Offers;

public abstract partial class BaseOffer : IDUVO, IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => $"{GetType().Name} x{Charges}";

    void IDUVO.Inspect()
    {
        var charges = Charges;
        if ("Charges".DuvoLabel(90).Edit(ref charges).Nl()) Charges = charges;
        $"Offer Type: {Prototype.OfferType}".DuvoLabel().Nl();
        $"Reward Type: {Prototype.RewardType}".DuvoLabel().Nl();
    }
}
