/*
 * Turns a command into an HttpRequestMessage for one ServerSetting and leaves a RequestData on the
 * command that describes it. A command that brings its own request has that one passed through.
 * Otherwise the HTTP type decides: a GET carries its JSON Base64-encoded in the query, a POST
 * sends the same properties as form fields. Addresses built here go through SafeAddress first, and
 * the Authorization header is added last.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Data.Server.Sending;

/// <summary>The data of a request, for logs. For a GET, <paramref name="Uri"/> is a readable form that is not sent.</summary>
public sealed record RequestData(string Uri, string OriginalUri = "", string? Json = null)
{
    public IReadOnlyList<KeyValuePair<string, string?>> FormParameters { get; init; } = [];

    /// <summary>The duration of the attempt in milliseconds.</summary>
    public string? Time { get; set; }
}

/// <summary>Creates the HTTP request for a command.</summary>
public sealed class MessageRequestFabric(ServerSetting setting)
{
    public HttpRequestMessage GetPlexoWebRequest<TResponse>(MessageCommand<TResponse> command) where TResponse : class, IResponse
    {
        // The command's own request is returned as built, without the Authorization header set
        // below; only its address is recorded.
        if (command.GetRequest() is { } customRequest)
        {
            command.RequestData = new RequestData($"{customRequest.RequestUri}");
            return customRequest;
        }

        var data = GetRequestData(command);
        command.RequestData = data;
        // Json can't be null in the GET branch, because CreateGetRequest fills it.
        var request = command.HttpType == MessageHttpType.Post
            ? new HttpRequestMessage(HttpMethod.Post, ToSafeUri(data.Uri)) { Content = new FormUrlEncodedContent(data.FormParameters!) }
            : new HttpRequestMessage(HttpMethod.Get, ToSafeUri($"{data.OriginalUri}?defs={Base64(data.Json!)}&t={Clock.Now.Ticks}"));
        request.Headers.TryAddWithoutValidation("Authorization", setting.Authorization);
        return request;
    }

    public RequestData GetRequestData<TResponse>(MessageCommand<TResponse> command) where TResponse : class, IResponse =>
        command.HttpType switch
        {
            MessageHttpType.Get => CreateGetRequest(command.Path, command.GetRequestData()),
            MessageHttpType.Post => CreatePostRequest(command.Path, command.GetRequestData()),
            _ => throw new ArgumentOutOfRangeException(nameof(command), command.HttpType, "Only GET and POST can be sent."),
        };

    private RequestData CreateGetRequest(string path, JObject values)
    {
        // Each field ends with "&", so a=1 and b=2 give "?a=1&b=2&". Nothing is escaped, as this
        // form is only read by people.
        var query = string.Concat(Fields(values).Select(field => $"{field.Key}={field.Value}&"));
        return new RequestData($"{setting.Url}{path}?{query}", setting.Url + path, Text(values));
    }

    private RequestData CreatePostRequest(string path, JObject values)
    {
        var data = new RequestData(setting.Url + path, Json: Text(values)) { FormParameters = Fields(values) };
        Log.Info("Post uri: " + data.Uri);
        Log.Info("Sending post request: " + data.Json);
        return data;
    }

    private static Uri ToSafeUri(string address) => SafeAddress.From(address)
        ?? throw new InvalidOperationException("No message is sent: give the game server an https or loopback address.");

    /// <summary>
    /// The cast takes simple values only: 5 becomes "5" and JSON null becomes null, but a nested
    /// object or array throws.
    /// </summary>
    private static List<KeyValuePair<string, string?>> Fields(JObject values) =>
        [.. values.Properties().Select(property => KeyValuePair.Create(property.Name, (string?)property.Value))];

    /// <summary>
    /// Uses the same line breaks on each platform, so equal values give equal Base64.
    /// </summary>
    private static string Text(JObject values) => values.ToString(Formatting.Indented).Replace("\r\n", "\n");

    private static string Base64(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));
}
