using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests;

/// <summary>
/// An HTTP server on loopback that gives its answers ("200 body", "307 address", "stall", "drop") in turn, and the last one for ever.
/// </summary>
internal sealed class ScriptedServer : IDisposable
{
    private const double CreepSeconds = 0.002;

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly ConcurrentBag<TcpClient> _clients = [];
    private volatile Queue<string> _answers;
    private int _stallsSatOut;

    // The tests that run alongside occupy every thread that the pool starts with, and a request would wait seconds for a new one.
    static ScriptedServer() => ThreadPool.SetMinThreads(8 * Environment.ProcessorCount, Environment.ProcessorCount);

    public ScriptedServer(params string[] answers)
    {
        _answers = new(answers);
        _listener.Start();
        Port = ((IPEndPoint)_listener.LocalEndpoint).Port;
        new Thread(Serve) { IsBackground = true }.Start();
    }

    public int Port { get; }

    public string Url => $"http://127.0.0.1:{Port}";

    public ConcurrentQueue<Request> Requests { get; } = [];

    public void AnswerFromNowOn(params string[] answers) => _answers = new(answers);

    /// <summary>Game time creeps while a real answer may be on its way, and runs to the client's time-out when none will come.</summary>
    public void PlayUntil(World world, Func<bool> done, double timeOutSeconds)
    {
        for (var waited = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            Assert.True(waited.Elapsed < Patience, "The exchange never ended.");
            if (_stallsSatOut == Requests.Count(request => request.Answer == "stall"))
            {
                world.Step(CreepSeconds);
                continue;
            }

            _stallsSatOut++;
            world.Run(timeOutSeconds);
        }
    }

    public void Dispose()
    {
        _listener.Stop();
        foreach (var client in _clients) client.Dispose();
    }

    private void Serve()
    {
        try
        {
            while (true) Answer(_listener.AcceptTcpClient());
        }
        catch (Exception stopped) when (stopped is SocketException or InvalidOperationException)
        {
            // The test is over.
        }
    }

    private void Answer(TcpClient client)
    {
        _clients.Add(client);
        try
        {
            var (head, body) = Read(new StreamReader(client.GetStream(), Encoding.Latin1));
            var script = _answers;
            var answer = script.Count > 1 ? script.Dequeue() : script.Peek();
            Requests.Enqueue(new Request(head, body, answer));
            if (answer == "stall") return;

            var location = answer.StartsWith('3') ? $"Location: {answer[4..]}\r\n" : "";
            client.GetStream().Write(Encoding.ASCII.GetBytes(answer == "drop"
                ? "no HTTP at all\r\n"
                : $"HTTP/1.1 {answer[..3]} X\r\n{location}Connection: close\r\nContent-Length: {answer.Length - 4}\r\n\r\n{answer[4..]}"));
            client.Close();
        }
        catch (IOException)
        {
            // A client that has hung up must not cost the next one its answer.
        }
    }

    private static (string Head, string Body) Read(StreamReader reader)
    {
        const string Length = "Content-Length: ";
        var lines = new List<string>();
        while (reader.ReadLine() is { Length: > 0 } line) lines.Add(line);
        var body = new char[(lines.Find(line => line.StartsWith(Length))?[Length.Length..]).ToInt()];
        if (lines is [] || body.Length > 0 && reader.ReadBlock(body) < body.Length) throw new EndOfStreamException();
        return (string.Concat(lines.Select(line => line + '\n')), new string(body));
    }

    /// <param name="Body">Has one character for each byte.</param>
    public sealed record Request(string Head, string Body, string Answer);
}
