namespace Game.Analytics.Sender;

/// <summary>The settings of the event server. The address is empty by default.</summary>
public sealed record QuorvaneAnalytic
{
    /// <summary>The server's address without a path.</summary>
    public string Address { get; init; } = "";

    /// <summary>Base64 of "user:password".</summary>
    public string Auth { get; init; } = "";

    /// <summary>The maximum number of events in one request.</summary>
    public int Chunk { get; init => field = Math.Clamp(value, 1, 1000); } = 1000;

    /// <summary>The endpoint; null unless it is an https or loopback address, because <see cref="Auth"/> is sent to it.</summary>
    public Uri? Url => SafeAddress.From($"{Address.TrimEnd('/')}/api/v1/event");

    // Without Auth, which must not appear in a log.
    public override string ToString() => Address;
}
