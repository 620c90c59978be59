using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.RegularExpressions;
using Game.Analytics.Sender;
using Game.Tests.Monetization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Analytics;

public sealed class EventSenderTests : IDisposable
{
    private const string Credential = "dXNlcjpzZWNyZXQ=";
    private const string TimeStamp = @"^2026-06-01T12:0\d:\d\d\.\d{7}\+03:00$";

    private readonly EventServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void Events_reach_a_server_that_fails_stalls_and_recovers_once_each_and_in_order()
    {
        _server.Status = 503;
        using var game = Start(_server.Address, chunk: 2);
        var sender = game.Get<QuorvaneAnalyticImplementation>();
        sender.SimpleEvent("probe", new EventParameters { ["whole"] = 5.0, ["nothing"] = null, [""] = 1, ["yes"] = true });
        RunUntil(game, () => sender.LatestResult == RequestResult.ProtocolError);

        _server.Status = null;
        game.Run(QuorvaneAnalyticImplementation.RetrySeconds + QuorvaneAnalyticImplementation.TimeOutSeconds + 1);
        Assert.Equal(RequestResult.ConnectionError, sender.LatestResult);

        _server.Status = 200;
        RunUntil(game, () => sender.PendingCount == 0);
        Assert.All(_server.Accepted, request => Assert.StartsWith("POST /api/v1/event ", request.Head));
        Assert.All(_server.Accepted, request => Assert.Contains($"Authorization: Basic {Credential}\n", request.Head));
        Assert.Equal(2, _server.Accepted.Max(request => request.Events.Count));
        Assert.Equal(["player_passport", "AppLaunch", "probe"], _server.Names.Intersect(["probe", "AppLaunch", "player_passport"]));

        var probe =
            (JObject)Assert.Single(_server.Accepted.SelectMany(request => request.Events), each => (string?)each["event"] == "probe");
        Assert.Equal(["created_at", "event", "user_id", "body", "uuid"], probe.Properties().Select(property => property.Name));
        Assert.Equal("""{"whole":5.0,"yes":true}""", (string?)probe["body"]);
        Assert.Matches(TimeStamp, (string?)probe["created_at"]);
    }

    [Fact]
    public void What_was_not_delivered_waits_in_a_file_for_the_next_start()
    {
        _server.Status = 500;
        using var game = Start(_server.Address);
        RunUntil(game, () => game.Get<QuorvaneAnalyticImplementation>().LatestResult == RequestResult.ProtocolError);
        game.Get<IAnalyticService>().LogWoolbookOpened();
        game.Close();

        _server.Status = 200;
        for (var start = 0; start < 2; start++)
        {
            var sender = game.Restart().Get<QuorvaneAnalyticImplementation>();
            RunUntil(game, () => sender.PendingCount == 0);
        }

        Assert.Single(_server.Names, "woolsnap_opened");
        Assert.All(_server.Accepted.SelectMany(request => request.Events), each => Assert.Matches(TimeStamp, (string?)each["created_at"]));
    }

    [Fact]
    public void The_credential_is_never_sent_in_the_clear_and_a_queue_that_cannot_be_delivered_is_dropped()
    {
        using var game = Start("http://example.com");
        game.ExpectError("https or loopback").ExpectError("Clearing");
        var sender = game.Get<QuorvaneAnalyticImplementation>();
        while (sender.PendingCount <= QuorvaneAnalyticImplementation.MAX_EVENTS) sender.SimpleEvent("probe", []);
        game.Run(QuorvaneAnalyticImplementation.RetrySeconds + 1);

        Assert.Equal((0, 1), (sender.PendingCount, sender.EventsForcedClear));
        Assert.DoesNotContain(Credential, $"{game.Get<BootstrapConfig>()}{string.Concat(game.Logged)}");
    }

    private static TestGame Start(string address, int chunk = 1000) => ShopGame.Start(new TestSetup
    {
        World = new WorldOptions { TimeZone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(3), "East", "East") },
        Config = new TestSetup().Config with
        {
            QuorvaneAnalytic = true,
            EventServer = new() { Address = address, Auth = Credential, Chunk = chunk },
        },
    });

    // Slower than the game could run, so that the real network answers long before the game's time-out.
    private static void RunUntil(TestGame game, Func<bool> condition) => game.RunUntil(() =>
    {
        Thread.Sleep(10);
        return condition();
    }, mostSeconds: 25);

    private sealed class EventServer : IDisposable
    {
        private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
        private readonly ConcurrentBag<TcpClient> _clients = [];

        public EventServer()
        {
            _listener.Start();
            new Thread(Serve) { IsBackground = true }.Start();
        }

        /// <summary>Null never answers.</summary>
        public int? Status { get; set; }

        public string Address => $"http://{_listener.LocalEndpoint}";
        public ConcurrentQueue<(string Head, JArray Events)> Accepted { get; } = [];
        public IEnumerable<string> Names => Accepted.SelectMany(request => request.Events).Select(each => (string)each["event"]!);

        public void Dispose()
        {
            _listener.Dispose();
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
            }
        }

        private void Answer(TcpClient client)
        {
            _clients.Add(client);
            try
            {
                var reader = new StreamReader(client.GetStream());
                var head = "";
                while (reader.ReadLine() is { Length: > 0 } line) head += line + "\n";
                var body = new char[int.Parse("0" + Regex.Match(head, @"Content-Length: (\d+)").Groups[1].Value)];
                reader.ReadBlock(body);
                var events =
                    JArray.Load(new JsonTextReader(new StringReader(new string(body))) { DateParseHandling = DateParseHandling.None });
                if (Status is not { } status) return;
                if (status == 200) Accepted.Enqueue((head, events));
                client.GetStream().Write(
                    Encoding.ASCII.GetBytes($"HTTP/1.1 {status} Any\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"));
            }
            catch (Exception hungUp) when (hungUp is IOException or JsonException)
            {
            }
        }
    }
}
