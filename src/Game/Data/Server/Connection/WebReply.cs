/*
 * Sends an HTTP request on a worker thread and turns the outcome into a WebReply. To polls the
 * worker task against its own timer, and Send does the exchange and owns the request until it is
 * disposed. Network errors and timeouts come back as a reply with a null Status and an Error text,
 * not as exceptions.
 */
using System.Net;

namespace Game.Data.Server.Connection;

/// <summary>The result of an HTTP request. <paramref name="Status"/> is null when there was no response.</summary>
public sealed record WebReply(int? Status, string? Error, string Body = "")
{
    private const int MaxBodyBytes = 32 * 1024 * 1024;

    private static readonly HttpClient Http = new(new SocketsHttpHandler { UseCookies = false, Proxy = new SystemProxy() })
    {
        // A longer body makes the client throw HttpRequestException, which Send turns into a reply
        // without a status.
        MaxResponseContentBufferSize = MaxBodyBytes,
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>Sends and disposes the request on a worker thread, and checks once a frame whether it has ended.</summary>
    public static async Task<WebReply> To(HttpRequestMessage request, double timeoutSeconds)
    {
        using var cancellation = new CancellationTokenSource();
        var token = cancellation.Token;
        var timeout = Wait.RealSeconds(timeoutSeconds);
        var reply = Task.Run(() => Send(request, token));
        await Wait.Until(() => reply.IsCompleted || timeout.IsDone);
        if (reply.IsCompleted) return await reply;

        // Send may still be running. The token makes it stop, and it disposes the request itself,
        // so nothing here may do so.
        cancellation.Cancel();
        return new WebReply(null, "Request timeout");
    }

    private static async Task<WebReply> Send(HttpRequestMessage request, CancellationToken cancellation)
    {
        try
        {
            using var response = await Http.SendAsync(request, cancellation);
            var status = (int)response.StatusCode;
            // A 404 gives an error such as "HTTP 404 Not Found", and a 204 gives null.
            var error = response.StatusCode < HttpStatusCode.BadRequest ? null : $"HTTP {status} {response.ReasonPhrase}";
            return new WebReply(status, error, await response.Content.ReadAsStringAsync(cancellation));
        }
        catch (Exception exception) when (exception is HttpRequestException or OperationCanceledException)
        {
            return new WebReply(null, exception.Message);
        }
        finally
        {
            request.Dispose();
        }
    }
}
