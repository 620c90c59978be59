using System.Text;

namespace Tarnwick.Utils;

/// <summary>Downloads a file on a worker thread, while the main thread polls its progress.</summary>
public sealed class WebDownload : IDisposable
{
    private const int BlockSize = 16 * 1024;

    private readonly CancellationTokenSource _cancelling = new();
    private readonly TimeSpan _longestSilence;
    private readonly long _maxLength;
    private readonly bool _acceptsErrors;
    private readonly Task<byte[]> _download;
    private long _received;
    private long? _length;

    /// <param name="longestSilence">The download fails after this many seconds without any data.</param>
    /// <param name="maxLength">The download fails when there are more bytes.</param>
    public WebDownload(string address, double longestSilence = 30, long maxLength = int.MaxValue)
        : this(() => new HttpRequestMessage(HttpMethod.Get, address), longestSilence, maxLength) { }

    /// <param name="createRequest">Called on the worker. When it throws, the download fails.</param>
    /// <param name="acceptsErrors">Whether a response with an error status counts as a successful download of its text.</param>
    /// <inheritdoc cref="WebDownload(string, double, long)"/>
    public WebDownload(
        Func<HttpRequestMessage> createRequest, double longestSilence = 30, long maxLength = int.MaxValue, bool acceptsErrors = false)
    {
        _longestSilence = TimeSpan.FromSeconds(longestSilence);
        _maxLength = maxLength;
        _acceptsErrors = acceptsErrors;
        _download = Task.Run(() => Fetch(createRequest));
    }

    /// <summary>Whether the download has ended, successfully or not.</summary>
    public bool IsDone => _download.IsCompleted;

    /// <summary>From 0 to 1. It stays at 0 if the server does not send the length.</summary>
    public float Progress => IsDone ? 1 : _length > 0 ? (float)_received / _length.Value : 0;

    /// <summary>The number of bytes so far.</summary>
    public long Received => _received;

    /// <summary>The content of the file, or null before the end of a successful download.</summary>
    public byte[]? Bytes => _download.IsCompletedSuccessfully ? _download.Result : null;

    public string? Text => field ??= Bytes is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>The reason of a failure, or null.</summary>
    public string? Failure => _download switch
    {
        { IsCanceled: true } => $"no data for {_longestSilence.TotalSeconds} s",
        { Exception.InnerException: { } exception } => exception.Message,
        _ => null,
    };

    /// <summary>Also cancels a running download.</summary>
    public void Dispose() => _cancelling.Cancel();

    private async Task<byte[]> Fetch(Func<HttpRequestMessage> createRequest)
    {
        using var request = createRequest();
        using var client = new HttpClient(new SocketsHttpHandler { Proxy = new SystemProxy() }) { Timeout = Timeout.InfiniteTimeSpan };
        _cancelling.CancelAfter(_longestSilence);
        using var reply = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, _cancelling.Token);
        if (!_acceptsErrors) reply.EnsureSuccessStatusCode();
        _length = reply.Content.Headers.ContentLength;

        await using var body = await reply.Content.ReadAsStreamAsync(_cancelling.Token);
        var file = new MemoryStream();
        var block = new byte[BlockSize];
        while (await body.ReadAsync(block, _cancelling.Token) is > 0 and var count)
        {
            _cancelling.CancelAfter(_longestSilence);
            if (file.Length + count > _maxLength) throw new InvalidDataException($"It has more than {_maxLength} bytes.");

            file.Write(block, 0, count);
            _received += count;
        }

        return file.ToArray();
    }
}
