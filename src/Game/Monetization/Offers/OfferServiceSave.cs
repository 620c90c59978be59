namespace Modules.Offers;

/// <summary>The charges that are left of one offer.</summary>
public sealed record OfferStateSave(string PrototypeId, int Charges);

/// <summary>The saved offers of one type, and the id of the one on the card.</summary>
public sealed record OfferContainerSave(List<OfferStateSave>? OfferStateSaves, string? CurrentOfferId);

/// <summary>The offers' charges, and the moment at which they were last refilled.</summary>
public sealed record OfferServiceSave(OfferContainerSave? SpreadSave, OfferContainerSave? MoneyMultSave, DateTime CurrentTime);
