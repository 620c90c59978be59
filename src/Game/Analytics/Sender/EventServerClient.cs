/*
 * Posts one batch as a JSON array and reduces the outcome to a RequestResult. It keeps no queue,
 * so the caller must hold the events until it gets Success. One HttpClient serves all calls until
 * Dispose.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Text;
using Newtonsoft.Json;

namespace Game.Analytics.Sender;

/// <summary>How a request to the event server ended.</summary>
public enum RequestResult { Success, ConnectionError, ProtocolError }

/// <summary>Posts batches of events to the event server.</summary>
public sealed class EventServerClient(QuorvaneAnalytic settings) : IDisposable
{
    private readonly HttpClient _http = new(new SocketsHttpHandler { Proxy = new SystemProxy() });

    public async Task<RequestResult> Post(IReadOnlyList<QuorvaneAnalyticData> batch, CancellationToken cancellation)
    {
        if (settings.Url is not { } url)
        {
            TwLog.ChillLogger.LogErrorOnce(
                "Events are not sent: give the event server an https or loopback address", nameof(EventServerClient));
            // No request was made; the caller sees the same result as for a failed connection.
            return RequestResult.ConnectionError;
        }

        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, url);
            request.Headers.Authorization = new AuthenticationHeaderValue("Basic", settings.Auth);
            request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(batch)));
            request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
            // The status alone decides the result, so the body is not awaited.
            using var response =
                await _http.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancellation).ConfigureAwait(false);
            // For example, 204 is a Success, while 404 and 503 are a ProtocolError.
            return response.StatusCode < HttpStatusCode.BadRequest ? RequestResult.Success : RequestResult.ProtocolError;
        }
        catch (Exception exception) when (exception is HttpRequestException or OperationCanceledException)
        {
            // A cancelled call ends here too, as does HttpClient's own timeout, so neither throws
            // to the caller.
            return RequestResult.ConnectionError;
        }
    }

    public void Dispose() => _http.Dispose();
}
