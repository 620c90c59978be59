namespace Modules.Offers;

public sealed partial record OfferPrototype : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => $"{OfferType}: {Name} {Weight}";
}
