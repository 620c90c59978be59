namespace Game.Analytics;

/// <summary>The player's country. A desktop has no phone network to ask, so the system's regional setting answers.</summary>
public static class TelephonyPlugin
{
    /// <summary>The two-letter ISO code, or the empty text when the system names no country.</summary>
    public static string GetCountryCode() =>
        Device.SystemCulture.Name.Split('-').Skip(1).FirstOrDefault(part => part.Length == 2)?.ToUpperInvariant() ?? "";
}
