using System.Globalization;

namespace Game.Monetization.Products;

/// <summary>Currency symbols by ISO code, from the regions that the system knows.</summary>
public static class CurrencyCodeMapper
{
    private static readonly Lazy<Dictionary<string, string>> Symbols = new(() => CultureInfo.GetCultures(CultureTypes.SpecificCultures)
        .Where(culture => culture.Name != "")
        .Select(culture => new RegionInfo(culture.Name))
        .DistinctBy(region => region.ISOCurrencySymbol)
        .ToDictionary(region => region.ISOCurrencySymbol, region => region.CurrencySymbol));

    /// <summary>The symbol, or the code itself when no region uses it.</summary>
    public static string GetSymbol(string code) => Symbols.Value.GetValueOrDefault(code, code);
}
