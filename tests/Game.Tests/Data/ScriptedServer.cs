using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests.Data;

/// <summary>An HTTP server on loopback that gives its answers ("200 body", "stall", "drop") in turn, and the last one for ever.</summary>
internal sealed class ScriptedServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly ConcurrentBag<TcpClient> _clients = [];

    public ScriptedServer(params string[] answers)
    {
        _listener.Start();
        Port = ((IPEndPoint)_listener.LocalEndpoint).Port;
        new Thread(() => Serve(answers)) { IsBackground = true }.Start();
    }

    public int Port { get; }

    public string Url => $"http://127.0.0.1:{Port}";

    public ConcurrentQueue<string> Requests { get; } = [];

    /// <summary>How many requests were taken and will never be answered.</summary>
    public int Stalled { get; private set; }

    public void Dispose()
    {
        _listener.Stop();
        foreach (var client in _clients) client.Dispose();
    }

    private void Serve(string[] answers)
    {
        try
        {
            for (int turn = 0; ; turn++) Answer(_listener.AcceptTcpClient(), answers[Math.Min(turn, answers.Length - 1)]);
        }
        catch (Exception exception) when (exception is SocketException or IOException or InvalidOperationException)
        {
            // The test is over.
        }
    }

    private void Answer(TcpClient client, string answer)
    {
        _clients.Add(client);
        Requests.Enqueue(ReadRequest(new StreamReader(client.GetStream())));
        if (answer == "stall")
        {
            Stalled++;
            return;
        }
        string body = answer[4..], head = $"HTTP/1.1 {answer[..3]} X\r\nConnection: close\r\nContent-Length: {body.Length}\r\n\r\n";
        client.GetStream().Write(Encoding.ASCII.GetBytes(answer == "drop" ? "no HTTP at all\r\n" : head + body));
        client.Close();
    }

    private static string ReadRequest(StreamReader reader)
    {
        var lines = new List<string>();
        while (reader.ReadLine() is { Length: > 0 } line) lines.Add(line);
        var body = new char[(lines.Find(line => line.StartsWith("Content-Length: "))?[16..]).ToInt()];
        if (body.Length > 0) reader.ReadBlock(body);
        return string.Join('\n', lines.Append(new string(body)));
    }
}
