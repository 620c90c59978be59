namespace Modules.Offers;

/// <summary>The offers of one kind, the one that the cards show, and the second offer that pops up beside it.</summary>
public sealed class OfferContainer(IOfferState[] offerStates)
{
    private readonly Gate.SystemTime _popupGate = new();
    private IOfferState? _popupOffer;

    public IReadOnlyList<IOfferState> OfferStates => offerStates;
    public IOfferState? CurrentState { get; set; }
    public bool HasCharges => Array.Exists(offerStates, offer => offer.Charges > 0);

    public void Reset()
    {
        foreach (var offer in offerStates) offer.Reset();
    }

    public IOfferState? GetPopupOffer(double showSeconds, double hideSeconds)
    {
        if (!_popupGate.TryUpdateIfTimePassed(_popupOffer is null ? hideSeconds : showSeconds)) return _popupOffer;
        return _popupOffer = _popupOffer is null ? offerStates.FirstOrDefault(offer => offer.Charges > 0 && offer != CurrentState) : null;
    }

    public void HidePopupOffer()
    {
        _popupOffer = null;
        _popupGate.GetSecondsDeltaAndUpdate();
    }

    public OfferContainerSave GetSave() => new([.. offerStates.Select(offer => offer.GetSave())], CurrentState?.Prototype.ID ?? "");

    /// <summary>Lays the saved charges over the table's offers. An offer that the save does not know starts with all its charges.</summary>
    public void Load(OfferContainerSave? save)
    {
        foreach (var offer in offerStates)
        {
            if (save?.OfferStateSaves?.Find(saved => saved.PrototypeId == offer.Prototype.ID) is { } saved) offer.Load(saved);
            else offer.Reset();
        }

        CurrentState = offerStates.FirstOrDefault(offer => offer.Prototype.ID == save?.CurrentOfferId && offer.Charges > 0);
    }
}
