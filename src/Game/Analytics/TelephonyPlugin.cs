namespace Game.Analytics;

/// <summary>The player's country. A desktop has no phone network, so it comes from the system's regional settings.</summary>
public static class TelephonyPlugin
{
    /// <summary>The two-letter ISO code, or an empty string if the system has no country set.</summary>
    public static string GetCountryCode() =>
        Device.SystemCulture.Name.Split('-').Skip(1).FirstOrDefault(part => part.Length == 2)?.ToUpperInvariant() ?? "";
}
