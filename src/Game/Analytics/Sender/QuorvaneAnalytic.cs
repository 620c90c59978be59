using Game.Data.Server.Connection;

namespace Game.Analytics.Sender;

/// <summary>Where the batched sender delivers. Shipped empty.</summary>
public sealed record QuorvaneAnalytic
{
    /// <summary>The server's address without a path.</summary>
    public string Address { get; init; } = "";

    /// <summary>Base64 of "user:password".</summary>
    public string Auth { get; init; } = "";

    /// <summary>The most events in one request.</summary>
    public int Chunk { get; init => field = Math.Clamp(value, 1, 1000); } = 1000;

    /// <summary>The endpoint; null unless the credential would travel over https or stay on this machine.</summary>
    public Uri? Url => SafeAddress.From($"{Address.TrimEnd('/')}/api/v1/event");

    // Leaves out the credential, which must never reach a log.
    public override string ToString() => Address;
}
