namespace Tarnwick.Utils;

/// <summary>Accepts only addresses that credentials may be sent to: https, or http on this machine.</summary>
public static class SafeAddress
{
    /// <summary>Returns null for any other address.</summary>
    public static Uri? From(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && IsSafe(uri) ? uri : null;

    internal static bool IsSafe(Uri address) => address is { Scheme: "https" } or { Scheme: "http", IsLoopback: true };
}
