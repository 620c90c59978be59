using Newtonsoft.Json.Linq;

namespace Game.Data.Server;

/// <summary>The HTTP method of a message.</summary>
public enum MessageHttpType { Get, Post }

/// <summary>Any message, whatever its response.</summary>
public interface IMessage
{
    string Path { get; }
}

/// <summary>A request to a server, and what came of it.</summary>
public abstract class Message<TResponse>(string path) : IMessage
{
    public virtual string Path { get; set; } = path;

    /// <summary>Further request values; one that is named like a request field replaces it.</summary>
    public OrderedDictionary<string, string> ManualParameters { get; } = [];

    public virtual MessageHttpType HttpType { get; init; }

    public virtual bool ContainsAdditionalParameters => true;

    public virtual bool NeedsAuth => true;

    /// <summary>Accepts a response whatever its result code says.</summary>
    public virtual bool AllGameCodeSuccess => false;

    public TResponse? ResponseData { get; internal set; }

    public JObject? JsonResponse { get; internal set; }

    public MessageResponseResultType ResponseResultType { get; internal set; }

    public MessageLog MessageLog { get; internal set; } = new();

    /// <summary>The message's own values, in the order in which they are sent.</summary>
    protected OrderedDictionary<string, string?> RequestFields { get; } = [];

    public virtual JObject GetRequestData()
    {
        var data = new JObject();
        foreach (var (name, value) in ContainsAdditionalParameters ? RequestFields : []) data[name] = value;
        foreach (var (name, value) in ManualParameters) data[name] = value;
        return data;
    }
}

/// <summary>What happened during one send, a line for each try.</summary>
public sealed class MessageLog
{
    public string ResultString { get; private set; } = "";

    public void AppendResultString(string? text) => ResultString += "\n" + text;
}
