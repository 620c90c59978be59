using System.Text;

namespace Game.Data.Server.Sending;

/// <summary>The form of a request's content.</summary>
public enum ContentType { Json }

/// <summary>Shows web requests in the developer panel.</summary>
public interface IWebRequestService : IService;

/// <inheritdoc cref="IWebRequestService"/>
public sealed partial class WebRequestService : IWebRequestService
{
    private readonly List<InspectableRequest> _requests = [];

    public static string GetPathByContentType(ContentType type)
    {
        if (type == ContentType.Json) return "application/json";

        Log.Error(TwLog.CaseNotImplemented(type, "Get String"));
        return "";
    }

    /// <summary>Adds a request to the page. Call it before sending, which disposes of the request.</summary>
    /// <param name="json">What is sent.</param>
    public InspectableRequest GetInspectableMessage(HttpRequestMessage request, string json)
    {
        var entry = new InspectableRequest(request, json);
        _requests.Add(entry);
        return entry;
    }
}

/// <summary>What the developer panel shows of a web request: everything but the credential.</summary>
public sealed partial class InspectableRequest(HttpRequestMessage request, string json)
{
    public string Url { get; } = $"{request.RequestUri}";

    public string Request => json;

    /// <summary>The scheme of the Authorization header.</summary>
    public string Header { get; } = request.Headers.TryGetValues("Authorization", out var values) ? values.First().Split(' ')[0] : "";

    public string ContentType { get; } = $"{request.Content?.Headers.ContentType}";

    public MessageResponseResultType Result { get; set; }

    public int? ResponseCode { get; set; }

    public string? Response { get; set; }

    public string? Error { get; set; }

    public override string ToString()
    {
        var text = new StringBuilder($"Url: {Url}\nRequest:\n{Request}\nResult:{Result}");
        if (Response is not null) text.Append($"\nRespose:\n{Response}");
        if (Error is not null) text.Append($"\nError:\n{Error}");
        return text.ToString();
    }
}
