namespace Game.Data.Server.Connection;

/// <summary>Where a request with a credential may go: over https, or to this machine.</summary>
internal static class SafeAddress
{
    /// <summary>Null for any other address.</summary>
    public static Uri? From(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri is { Scheme: "https" } or { Scheme: "http", IsLoopback: true }
            ? uri
            : null;
}
