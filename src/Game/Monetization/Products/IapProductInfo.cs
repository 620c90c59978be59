using System.Globalization;

namespace Game.Monetization.Products;

/// <summary>The price of a product as the store reports it.</summary>
public sealed record IapProductInfo(IAPProductPrototype Prototype, float Price, string CurrencyCode)
{
    public string CurrencySymbol => CurrencyCodeMapper.GetSymbol(CurrencyCode);

    public string PriceString => string.Create(CultureInfo.InvariantCulture, $"{CurrencyCode} {Math.Round((decimal)Price, 2):0.00}");
}
