/*
 * Tests WebCall against local servers: progress, cancelling, time and size limits, text decoding
 * and redirects. Most tests go through ReplyTo, which starts a call, waits until it is done and
 * returns its reply. A reply tells two kinds of trouble apart: Failure holds the message, while
 * IsRefused marks answers and redirects that the call itself turned down.
 */
using static Utilities.Tests.Web.SlowServer;

namespace Utilities.Tests.Web;

public sealed class WebCallTests
{
    private const long MaxLength = 1000;

    [Fact]
    public void Progress_is_that_of_the_bytes_and_a_cancelled_request_ends()
    {
        using var server = new SlowServer("200 OK", "Name\nCook\n", stopsHalfWay: true);
        using var call = new WebCall(server.Url, MaxLength);
        // The server announces 10 bytes and sends 5, so progress stops at 0.5 and the call can't
        // finish by itself.
        WaitFor(() => call.Progress == 0.5f);
        Assert.False(call.IsDone);
        Assert.Null(call.Reply);

        // Dispose only starts the end of the request, so the reply has to be waited for; the
        // second Dispose at the end of the test must do no harm.
        call.Dispose();
        WaitFor(() => call.IsDone);
        Assert.NotNull(call.Reply!.Failure);
    }

    [Fact]
    public void A_silent_server_is_given_up()
    {
        using var server = new SlowServer("200 OK", "Name\nCook\n", stopsHalfWay: true);
        Assert.Equal("no data for 0.2 s", ReplyTo(() => new(HttpMethod.Get, server.Url), longestSilence: 0.2).Failure);
    }

    [Theory]
    [InlineData("200 OK", false)]
    [InlineData("200 OK\r\nTransfer-Encoding: chunked", true)]
    [InlineData("503 Busy", false, "HTTP 503 Busy")]
    [InlineData("503 Busy\r\nTransfer-Encoding: chunked", true, "HTTP 503 Busy")]
    public void An_answer_over_the_limit_is_refused_unless_its_status_is_an_error(string status, bool isChunked, string? error = null)
    {
        // The body has 10 bytes, one over the limit. Chunked, it states its size only piece by
        // piece (a is 10 in hexadecimal), so the limit must hold while reading too. With an error
        // status, the status is the failure and the reply isn't marked as refused.
        using var server = new SlowServer(status, isChunked ? "a\r\nName\nCook\n\r\n0\r\n\r\n" : "Name\nCook\n");
        var reply = ReplyTo(() => new(HttpMethod.Get, server.Url), maxLength: 9);
        Assert.Equal((error is null, error ?? "It has more than 9 bytes."), (reply.IsRefused, reply.Failure));
        Assert.Empty(reply.Bytes);
    }

    [Theory]
    [InlineData("200 OK")]
    [InlineData("200 OK\r\nContent-Type: text/csv; charset=utf8")]
    [InlineData("200 OK\r\nContent-Type: text/csv; charset=\"UTF-8\"")]
    [InlineData("500 Oops\r\nContent-Type: nonsense", "HTTP 500 Oops")]
    public void A_text_is_read_whatever_the_server_calls_its_encoding(string status, string? failure = null)
    {
        // The byte order mark must not show up in the text, and an unknown or malformed content
        // type must not stop the reading, not even for a failed reply.
        using var server = new SlowServer(status, "\uFEFFCafé");
        var reply = ReplyTo(() => new(HttpMethod.Get, server.Url));
        Assert.Equal(("Café", failure), (reply.Text, reply.Failure));
    }

    [Theory]
    [InlineData("302 Found", "", true)]
    [InlineData("302 Found", "token", false)]
    [InlineData("307 Elsewhere", "body", false)]
    [InlineData("308 Elsewhere", "body", false)]
    public void Only_a_request_without_token_and_body_follows_to_another_server(string status, string secret, bool follows)
    {
        // The target server comes first because its address goes into the redirect. A different
        // port is enough to make it another server.
        using var other = new SlowServer("200 OK", "table");
        using var server = new SlowServer($"{status}\r\nLocation: {other.Url}/there", "");
        var reply = ReplyTo(() =>
        {
            var request = new HttpRequestMessage(secret == "body" ? HttpMethod.Post : HttpMethod.Get, server.Url);
            if (secret == "body") request.Content = new StringContent("report");
            if (secret == "token") request.Headers.TryAddWithoutValidation("Authorization", "Bearer token");
            return request;
        });

        Assert.Equal((follows ? "table" : "", !follows), (reply.Text, reply.IsRefused));
        // Request stays null if nobody connected, which proves that the token or body never left
        // for the other server.
        Assert.Equal(follows ? "GET /there HTTP/1.1" : null, other.Request);
        if (!follows) Assert.Contains("'127.0.0.1', which is refused", reply.Failure);
    }

    [Theory]
    [InlineData("http://example.invalid/")]
    [InlineData("ftp://127.0.0.1/")]
    [InlineData("//")]
    public void No_redirect_leads_from_this_machine_to_an_unsafe_address(string target)
    {
        using var server = new SlowServer($"302 Found\r\nLocation: {target}", "");
        var reply = ReplyTo(() => new(HttpMethod.Get, server.Url));
        Assert.True(reply.IsRefused);
        Assert.Contains("which is refused", reply.Failure);
    }

    [Fact]
    public void Neither_token_nor_body_is_sent_to_an_unsafe_address()
    {
        // No server is needed, as the call must fail before sending. The message names the host
        // but not the query, which keeps the token out of it.
        var reply = ReplyTo(() => new(HttpMethod.Post, "http://example.invalid/?token=secret") { Content = new StringContent("report") });
        Assert.Equal("example.invalid has no https address, so neither a token nor a body is sent there.", reply.Failure);
    }

    /// <summary>
    /// The request comes from a function because an HttpRequestMessage can be sent only once. The
    /// 30 s of silence are less than the minute WaitFor allows, so a stalled server shows up as a
    /// failure in the reply and not as a timeout of the test.
    /// </summary>
    private static WebReply ReplyTo(Func<HttpRequestMessage> createRequest, long maxLength = MaxLength, double longestSilence = 30)
    {
        using var call = new WebCall(createRequest, maxLength, longestSilence);
        WaitFor(() => call.IsDone);
        return call.Reply!;
    }
}
