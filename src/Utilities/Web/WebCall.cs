namespace Tarnwick.Utils;

/// <summary>An HTTP request on a worker thread, which the main thread polls. <see cref="RequestRules"/> says where it may go.</summary>
public sealed class WebCall : IDisposable
{
    private const int BlockSize = 16 * 1024;
    private const double DefaultSilence = 30;

#pragma warning disable RS0030 // The only client.
    private static readonly HttpClient Http = new(new RequestRules()) { Timeout = Timeout.InfiniteTimeSpan };
#pragma warning restore RS0030

    private readonly CancellationTokenSource _cancelling = new();
    private readonly long _maxLength;
    private readonly TimeSpan _longestSilence;
    private readonly Task<WebReply> _reply;
    private long _received;
    private long? _length;

    /// <inheritdoc cref="WebCall(Func{HttpRequestMessage}, long, double)"/>
    public WebCall(string address, long maxLength, double longestSilence = DefaultSilence)
        : this(() => new HttpRequestMessage(HttpMethod.Get, address), maxLength, longestSilence) { }

    /// <param name="createRequest">Called on the worker. When it throws, the request fails.</param>
    /// <param name="maxLength">
    /// An answer with more bytes is refused, though an error keeps its status. With 0 the answer is not read, and only its status counts.
    /// </param>
    /// <param name="longestSilence">The request fails after this many seconds without any data.</param>
    public WebCall(Func<HttpRequestMessage> createRequest, long maxLength, double longestSilence = DefaultSilence)
    {
        _maxLength = maxLength;
        _longestSilence = TimeSpan.FromSeconds(longestSilence);
        _reply = Task.Run(() => GetReply(createRequest));
    }

    public bool IsDone => _reply.IsCompleted;

    /// <summary>Null until the request has ended.</summary>
    public WebReply? Reply => IsDone ? _reply.Result : null;

    /// <summary>From 0 to 1. It stays at 0 if the server does not send the length.</summary>
    public float Progress => IsDone ? 1 : _length > 0 ? (float)_received / _length.Value : 0;

    /// <summary>The number of bytes so far.</summary>
    public long Received => _received;

    /// <summary>Sends a request, and gives it up after a time in which the game was running.</summary>
    public static async Task<WebReply> Send(Func<HttpRequestMessage> createRequest, long maxLength, double maxSeconds)
    {
        using var call = new WebCall(createRequest, maxLength, maxSeconds);
        var timeout = Wait.RealSeconds(maxSeconds);
        await Wait.Until(() => call.IsDone || timeout.IsDone);
        return call.Reply ?? new WebReply(null, "Request timeout");
    }

    /// <summary>Also cancels a running request.</summary>
    public void Dispose() => _cancelling.Cancel();

    private async Task<WebReply> GetReply(Func<HttpRequestMessage> createRequest)
    {
        try
        {
            using var request = createRequest();
            _cancelling.CancelAfter(_longestSilence);
            using var response = await Http.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, _cancelling.Token);
            var status = (int)response.StatusCode;
            return new WebReply(status, response.IsSuccessStatusCode ? null : $"HTTP {status} {response.ReasonPhrase}")
            {
                Bytes = _maxLength == 0 ? [] : await Read(response),
                Charset = response.Content.Headers.ContentType?.CharSet,
            };
        }
        catch (OperationCanceledException)
        {
            return new WebReply(null, $"no data for {_longestSilence.TotalSeconds} s");
        }
        catch (InvalidDataException refusal)
        {
            return new WebReply(null, refusal.Message) { IsRefused = true };
        }
        catch (Exception exception)
        {
            return new WebReply(null, CauseOf(exception));
        }
    }

    private async Task<byte[]> Read(HttpResponseMessage response)
    {
        _length = response.Content.Headers.ContentLength;
        await using var body = await response.Content.ReadAsStreamAsync(_cancelling.Token);
        var file = new MemoryStream();
        var block = new byte[BlockSize];
        while (_length is null || _length <= _maxLength)
        {
            var count = await body.ReadAsync(block, _cancelling.Token);
            if (count == 0) return file.ToArray();
            if (file.Length + count > _maxLength) break;

            _cancelling.CancelAfter(_longestSilence);
            file.Write(block, 0, count);
            _received += count;
        }

        // Its status says more than its length.
        if (!response.IsSuccessStatusCode) return [];

        throw new InvalidDataException($"It has more than {_maxLength} bytes.");
    }

    // The outer exceptions often only say that there was an error.
    private static string CauseOf(Exception exception)
    {
        var causes = new List<string>();
        for (var cause = exception; cause is not null; cause = cause.InnerException)
        {
            if (!causes.Exists(known => known.Contains(cause.Message))) causes.Add(cause.Message.ReplaceLineEndings(" "));
        }

        return string.Join(" ", causes);
    }
}
