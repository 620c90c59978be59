namespace Game.Data.Server.Connection;

/// <summary>Accepts only addresses that credentials may be sent to: https, or http on this machine.</summary>
internal static class SafeAddress
{
    /// <summary>Returns null for any other address.</summary>
    public static Uri? From(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri is { Scheme: "https" } or { Scheme: "http", IsLoopback: true }
            ? uri
            : null;
}
