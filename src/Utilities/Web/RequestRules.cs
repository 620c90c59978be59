using System.Net;

namespace Tarnwick.Utils;

/// <summary>
/// Decides where requests go. One with a token or a body needs https, or a server on this machine, and no redirect leads it to another
/// server. The others may follow to any server, but never from https to http, nor from this machine to http elsewhere.
/// </summary>
internal sealed class RequestRules() : DelegatingHandler(
    new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false, Proxy = new SystemProxy() })
{
    private const int MaxRedirects = 10;

    /// <summary>Throws an <see cref="InvalidDataException"/> for a request or a redirect that is refused.</summary>
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        if (IsPrivate(request) && !SafeAddress.IsSafe(request.RequestUri!))
            throw new InvalidDataException(
                $"{request.RequestUri!.Host} has no https address, so neither a token nor a body is sent there.");

        for (var redirects = 0; ; redirects++)
        {
            var response = await base.SendAsync(request, cancellation);
            if ((int)response.StatusCode is < 300 or >= 400) return response;

            using (response)
            {
                if (!Uri.TryCreate(request.RequestUri, response.Headers.Location, out var target)
                    || redirects == MaxRedirects || !MayFollow(request, target, response.StatusCode))
                    throw new InvalidDataException($"HTTP {(int)response.StatusCode} leads to '{target?.Host}', which is refused.");

                request.RequestUri = target;
            }
        }
    }

    private static bool IsPrivate(HttpRequestMessage request) => request.Headers.Contains("Authorization") || request.Content is not null;

    private static bool MayFollow(HttpRequestMessage request, Uri target, HttpStatusCode status)
    {
        // All other redirects ask for a request without the body, whose answer would say nothing about what was sent.
        var keepsBody = status is HttpStatusCode.TemporaryRedirect or HttpStatusCode.PermanentRedirect;
        if (request.Content is not null && !keepsBody) return false;

        var source = request.RequestUri!;
        var isSameServer = (source.Scheme, source.Authority) == (target.Scheme, target.Authority);
        if (isSameServer || IsPrivate(request)) return isSameServer;

        var isFromHttpToHttp = (source.Scheme, target.Scheme) == ("http", "http");
        return target.Scheme == "https" || (isFromHttpToHttp && (target.IsLoopback || !source.IsLoopback));
    }
}
