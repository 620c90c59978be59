using System.Globalization;
using Game.Data.Server;
using Newtonsoft.Json;

namespace Quorvane.Messages;

/// <summary>The base of requests for the balance tables of this device and a content version.</summary>
public class QuorvaneBalancePrototypesMessage<TResponse> : MessageCommand<TResponse> where TResponse : class, IResponse
{
    public QuorvaneBalancePrototypesMessage(string path, int? version = null) : base(path)
    {
        RequestFields["device_id"] = Device.Id;
        RequestFields["version"] = version?.ToString(CultureInfo.InvariantCulture) ?? CurrentBundleVersion.Version;
    }

    public override MessageHttpType HttpType => MessageHttpType.Post;
}

/// <summary>Requests the name and hash of the current balance without its tables.</summary>
public sealed class BalanceHashMessage(string path, int bundleNum)
    : QuorvaneBalancePrototypesMessage<BalanceHashMessage.Response>(path, bundleNum)
{
    public sealed class Response : ResponseBase
    {
        [JsonProperty("hash")] public string? Hash { get; init; }
        [JsonProperty("name")] public string? Name { get; init; }
    }
}

/// <summary>Fetches a small table for testing a server's balance export.</summary>
public sealed class QuorvaneTestPrototypesMessage() : MessageCommand<QuorvaneTestPrototypesMessage.Response>("balance")
{
    public sealed record TestPrototype(string ID, string Name);

    public sealed class Response : ResponseBase
    {
        public TestPrototype[]? TestPrototypes { get; init; }
    }
}
