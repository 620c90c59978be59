using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using DesignImporter.Editor;

namespace Harness.DesignTool;

/// <summary>A made-up design tool on loopback, with the kit and the screen of <see cref="SampleDesign"/>.</summary>
public sealed class DesignServer : IDisposable
{
    public const string ClientCode = "code from the browser";
    public const string Secret = "secret & co.";

    public const string Token = "token-1";
    private const string Stall = "stall";

    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly ConcurrentBag<TcpClient> _clients = [];
    private readonly ConcurrentDictionary<string, string> _answers = new();

    public DesignServer()
    {
        _listener.Start();
        new Thread(Serve) { IsBackground = true }.Start();
    }

    public string Url => $"http://{_listener.LocalEndpoint}";

    /// <summary>The requests so far, without the version of HTTP.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    /// <summary>Requests that start like this get another answer: a status with a text, or none at all.</summary>
    public void Answer(string request, string? answer) => _answers[request] = answer ?? Stall;

    public void Describe(DesignImporterSettings settings)
    {
        var access = settings.Access;
        access.SignInHost = Url;
        access.ApiHost = Url + "/";
        access.ClientId = "client";
        access.ClientSecret = Secret;
        access.RedirectAddress = "https://example.com/back?from=design";
        settings.StoreAccess();
        settings.UiKitFrameURL = $"{Url}/design/{SampleDesign.Kit}/Kit?node-id=1-1";
        settings.ElementName = "Lost Property";
        settings.ElementURL = $"{Url}/design/{SampleDesign.Screen}/Screen?node-id=2-1";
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
            while (true)
            {
                var client = _listener.AcceptTcpClient();
                _clients.Add(client);
                Task.Run(() => Serve(client));
            }
        }
        catch (Exception stopped) when (stopped is SocketException or InvalidOperationException)
        {
            // The server was disposed.
        }
    }

    private void Serve(TcpClient client)
    {
        try
        {
            var reader = new StreamReader(client.GetStream());
            var request = reader.ReadLine()?.Replace(" HTTP/1.1", "") ?? "";
            var hasToken = false;
            while (reader.ReadLine() is { Length: > 0 } header) hasToken |= header == $"Authorization: Bearer {Token}";

            Requests.Enqueue(request);
            var (status, body) = Find(request, hasToken);
            if (status == Stall) return;

            var head = $"HTTP/1.1 {status} X\r\nConnection: close\r\nContent-Length: {body.Length}\r\n\r\n";
            client.GetStream().Write(Encoding.ASCII.GetBytes(head));
            client.GetStream().Write(body);
            client.Close();
        }
        catch (IOException)
        {
            // The client has hung up.
        }
    }

    private (string Status, byte[] Body) Find(string request, bool hasToken)
    {
        if (_answers.FirstOrDefault(answer => request.StartsWith(answer.Key, StringComparison.Ordinal)).Value is { } answer)
            return (answer.Split(' ')[0], Encoding.UTF8.GetBytes(answer[(answer.IndexOf(' ') + 1)..]));

        var path = request[(request.IndexOf(' ') + 1)..];
        if (path.StartsWith("/pictures/", StringComparison.Ordinal))
            return hasToken ? ("400", []) : ("200", SampleDesign.Render(Uri.UnescapeDataString(path["/pictures/".Length..])));

        var reply = path switch
        {
            _ when request.StartsWith("POST /api/oauth/token?", StringComparison.Ordinal) => SignIn(path),
            _ when !hasToken => null,
            $"/v1/files/{SampleDesign.Kit}/nodes?ids=1-1" => SampleDesign.KitReply,
            $"/v1/files/{SampleDesign.Screen}/nodes?ids=2-1" => SampleDesign.ScreenReply,
            _ when path.StartsWith("/v1/images/", StringComparison.Ordinal) => ListPictures(path),
            _ => null,
        };
        return reply is null ? ("403", "{}"u8.ToArray()) : ("200", Encoding.UTF8.GetBytes(reply));
    }

    private static string SignIn(string path)
    {
        var expected = $"client_secret={Uri.EscapeDataString(Secret)}&redirect_uri=https%3A%2F%2Fexample.com%2Fback%3Ffrom%3Ddesign"
            + $"&code={Uri.EscapeDataString(ClientCode)}&grant_type=authorization_code";
        return path.EndsWith(expected, StringComparison.Ordinal)
            ? $$"""{"access_token": "{{Token}}", "expires_in": "7776000", "refresh_token": "unused"}"""
            : """{"error": "invalid_grant"}""";
    }

    private string ListPictures(string path)
    {
        var ids = path.Split("ids=")[1].Split('&')[0].Split(',');
        return $$"""{"err": null, "images": { {{string.Join(',', ids.Select(id => $"\"{id}\": \"{Url}/pictures/{id}\""))}} } }""";
    }
}
