using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Harness;

/// <summary>An HTTP server on loopback with files by address, such as "/table?id=1". Anything else is not found.</summary>
public sealed class FileServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private volatile bool _isDisposed;

    public FileServer()
    {
        _listener.Start();
        new Thread(Listen) { IsBackground = true }.Start();
    }

    public string Url => $"http://{_listener.LocalEndpoint}";

    public ConcurrentDictionary<string, string> Files { get; } = [];

    /// <summary>The addresses that were asked for.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    /// <summary>Files with this ending are sent half, until it is null again.</summary>
    public string? Stalls { get; set; }

    /// <summary>The connection ends in the middle of files with this ending.</summary>
    public string? Cuts { get; set; }

    /// <summary>Runs frames while the answers arrive in real time.</summary>
    public static void PlayUntil(World world, Func<bool> isDone)
    {
        for (var tries = 0; !isDone(); tries++)
        {
            if (tries > 20_000) throw new TimeoutException("The server was asked for nothing more, or its answer was not used.");
            Thread.Sleep(1);
            world.Step(0.002);
        }
    }

    public void Dispose()
    {
        _isDisposed = true;
        _listener.Stop();
    }

    private void Listen()
    {
        try
        {
            while (true)
            {
                var client = _listener.AcceptTcpClient();
                new Thread(() => Answer(client)) { IsBackground = true }.Start();
            }
        }
        catch (Exception stopped) when (stopped is SocketException or InvalidOperationException)
        {
            // The server was disposed.
        }
    }

    private void Answer(TcpClient client)
    {
        try
        {
            using var stream = client.GetStream();
            var reader = new StreamReader(stream);
            if (reader.ReadLine() is not { } request) return;

            var address = request.Split(' ')[1];
            while (reader.ReadLine() is { Length: > 0 }) { }

            Requests.Enqueue(address);
            var status = Files.TryGetValue(address, out var text) ? "200 OK" : "404 Not Found";
            var body = Encoding.UTF8.GetBytes(text ?? "");
            stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {body.Length}\r\n\r\n"));

            stream.Write(body.AsSpan(..(body.Length / 2)));
            while (Stalls is { } slow && address.EndsWith(slow) && !_isDisposed) Thread.Sleep(1);
            if (Cuts is null || !address.EndsWith(Cuts)) stream.Write(body.AsSpan((body.Length / 2)..));
        }
        catch (IOException)
        {
            // The client has hung up.
        }
    }
}
