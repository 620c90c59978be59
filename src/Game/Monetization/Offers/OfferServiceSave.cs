namespace Modules.Offers;

public sealed record OfferStateSave(string PrototypeId, int Charges);

public sealed record OfferContainerSave(List<OfferStateSave>? OfferStateSaves, string? CurrentOfferId);

/// <summary>The offers' charges, and the moment at which they were last refilled.</summary>
public sealed record OfferServiceSave(OfferContainerSave? SpreadSave, OfferContainerSave? MoneyMultSave, DateTime CurrentTime);
