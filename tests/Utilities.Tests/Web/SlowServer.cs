/*
 * Gives web tests a real HTTP peer whose status, headers and body they choose. The constructor
 * opens the port and starts a background thread, which takes one connection, records the request
 * line and writes the answer. The connection stays open until Dispose, so a half-sent body looks
 * like a server gone silent.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Utilities.Tests.Web;

/// <summary>Answers one request on loopback, and leaves the connection open when it stops half-way.</summary>
internal sealed class SlowServer : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private TcpClient? _client;

    /// <param name="status">More headers can follow in further lines.</param>
    public SlowServer(string status, string body, bool stopsHalfWay = false)
    {
        _listener.Start();
        // Port 0 lets the system pick a free port, which is known only after Start.
        Url = $"http://{_listener.LocalEndpoint}";
        new Thread(() => Answer(status, body, stopsHalfWay)) { IsBackground = true }.Start();
    }

    public string Url { get; }

    public string? Request { get; private set; }

    public static void WaitFor(Func<bool> done)
    {
        // The condition is checked about every millisecond, and the test fails once Patience has
        // run out.
        for (var waited = Stopwatch.StartNew(); !done(); Thread.Sleep(1)) Assert.True(waited.Elapsed < Patience);
    }

    public void Dispose()
    {
        // Stopping the listener also ends a thread still waiting for a connection; the exception
        // it gets is caught in Answer.
        _listener.Stop();
        _client?.Dispose();
    }

    private void Answer(string status, string body, bool stopsHalfWay)
    {
        try
        {
            _client = _listener.AcceptTcpClient();
            var reader = new StreamReader(_client.GetStream());
            Request = reader.ReadLine();
            while (reader.ReadLine() is { Length: > 0 }) { }

            var content = Encoding.UTF8.GetBytes(body);
            // The announced length is that of the whole body even when only half follows.
            _client.GetStream().Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {content.Length}\r\n\r\n"));
            _client.GetStream().Write(stopsHalfWay ? content.AsSpan(..(content.Length / 2)) : content);
        }
        catch (Exception exception) when (exception is SocketException or IOException or InvalidOperationException)
        {
            // The test has ended, perhaps even before this thread began.
        }
    }
}
