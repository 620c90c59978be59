using Game.Data.Server.Sending;
using Newtonsoft.Json.Linq;

namespace Game.Data.Server;

/// <summary>The HTTP method of a message.</summary>
public enum MessageHttpType { Get, Post }

/// <summary>A message with any type of response.</summary>
public interface IMessage
{
    string Path { get; }
}

/// <summary>A request to a server, and its result.</summary>
public abstract partial class Message<TResponse>(string path) : IMessage
{
    public virtual string Path { get; set; } = path;

    /// <summary>Additional request values. They replace request fields of the same name.</summary>
    public OrderedDictionary<string, string> ManualParameters { get; } = [];

    public virtual MessageHttpType HttpType { get; init; }

    public virtual bool ContainsAdditionalParameters => true;

    public virtual bool NeedsAuth => true;

    /// <summary>Whether a response with any result code counts as success.</summary>
    public virtual bool AllGameCodeSuccess => false;

    public TResponse? ResponseData { get; internal set; }

    public JObject? JsonResponse { get; internal set; }

    public MessageResponseResultType ResponseResultType { get; internal set; }

    public MessageLog MessageLog { get; internal set; } = new();

    /// <summary>The values that the message class sets, in the order in which they are sent.</summary>
    protected OrderedDictionary<string, string?> RequestFields { get; } = [];

    public virtual JObject GetRequestData()
    {
        var data = new JObject();
        foreach (var (name, value) in ContainsAdditionalParameters ? RequestFields : []) data[name] = value;
        foreach (var (name, value) in ManualParameters) data[name] = value;
        return data;
    }
}

/// <summary>The log of sending one message, with a line for each attempt.</summary>
public sealed partial class MessageLog
{
    /// <summary>For callers that judge a response themselves. Sending sets neither this nor <see cref="Request"/>.</summary>
    public ResultCode ResultCode { get; set; }

    public string ResultString { get; private set; } = "";

    public InspectableRequest? Request { get; set; }

    public void AppendResultString(string? text) => ResultString += "\n" + text;
}
