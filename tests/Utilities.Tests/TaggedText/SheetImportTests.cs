using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Utilities.Tests.TaggedText;

public sealed class SheetImportTests : WorldTest
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private readonly TwGoogleSheetToCfg _sheet = new() { pages = [new() { pageName = "Jobs", pageIndex = 42 }] };
    private readonly List<Job> _jobs = [new() { Name = "old", Pay = "5" }];

    [Fact]
    public void A_published_page_fills_the_list()
    {
        using var server = new SlowServer("200 OK", " Name , Pay,\"Note\"\nCook, 12 ,\"hot, \"\"very\"\" hot\"\nClerk,9,\"two\nlines\",x\nTramp\n");
        Download(server);
        Assert.Equal("GET /pub?gid=42&single=true&output=csv HTTP/1.1", server.Request);
        Assert.Equal(["Name", "Pay", "\"Note\""], _sheet.Columns);
        Assert.Equal(["Cook 12 hot, \"very\" hot", "Clerk 9 two\nlines", "Tramp  "], _jobs.Select(job => $"{job.Name} {job.Pay} {job.Note}"));
        Assert.Equal(2, Errors.Count(error => error.StartsWith("Row 2, column")));
        Assert.ThrowsAny<ArgumentException>(() => _sheet.ToListOverride(_jobs, ignoreErrors: false));
    }

    [Fact]
    public void Progress_is_that_of_the_bytes_and_a_cancelled_download_ends()
    {
        using var server = new SlowServer("200 OK", "Name\nCook\n", stopsHalfWay: true);
        using var download = new WebDownload(server.Url);
        WaitFor(() => download.Progress == 0.5f);
        Assert.False(download.IsDone);
        Assert.Null(download.Text);

        download.Dispose();
        WaitFor(() => download.IsDone);
        Assert.Null(download.Text);
    }

    [Theory]
    [InlineData("404 Not Found", "404")]
    [InlineData("500 Oops", "500")]
    [InlineData(null, "refused")]
    public void A_failed_download_names_its_cause_and_leaves_list_and_table_alone(string? status, string cause)
    {
        using (var server = new SlowServer(status ?? "", "<html>"))
        {
            if (status is null) server.Dispose();
            Download(server);
        }

        Assert.Contains(cause, Assert.Single(Errors));
        Assert.Equal(("old", null), (Assert.Single(_jobs).Name, _sheet.Columns));

        using (var server = new SlowServer("200 OK", "Name\nCook\nClerk")) Download(server);
        using (var server = new SlowServer("503 Busy", "")) Download(server);
        Assert.Equal(["Cook", "Clerk"], _jobs.Select(job => job.Name));
    }

    [Fact]
    public void A_silent_server_is_given_up()
    {
        using var server = new SlowServer("200 OK", "Name\nCook\n", stopsHalfWay: true);
        using var download = new WebDownload(server.Url, longestSilence: 0.2);
        WaitFor(() => download.IsDone);
        Assert.Equal("no data for 0.2 s", download.Failure);
    }

    [Fact]
    public void A_file_over_the_limit_is_refused()
    {
        using var server = new SlowServer("200 OK", "Name\nCook\n");
        using var download = new WebDownload(server.Url, maxLength: 9);
        WaitFor(() => download.IsDone);
        Assert.Null(download.Bytes);
        Assert.Equal("It has more than 9 bytes.", download.Failure);
    }

    [Fact]
    public void Without_address_or_page_nothing_is_downloaded()
    {
        _sheet.StartDownload(_sheet.pages[0]);
        _sheet.pages.Clear();
        Assert.False(_sheet.DownloadingCoro(() => Assert.Fail()).MoveNext());
        Assert.Equal(["URL not set", "DownloadingCoro: SheetPage is not found"], Errors);
    }

    private static void WaitFor(Func<bool> done)
    {
        for (var waited = Stopwatch.StartNew(); !done(); Thread.Sleep(1)) Assert.True(waited.Elapsed < Patience);
    }

    private void Download(SlowServer server)
    {
        _sheet.url = server.Url + "/pub?";
        var download = _sheet.DownloadingCoro();
        WaitFor(() => !download.MoveNext());
        _sheet.ToListOverride(_jobs);
    }

    private sealed class Job : ICfgDecode
    {
        public string? Name { get; set; }

        public string? Pay { get; set; }

        public string? Note { get; set; }

        public void DecodeTag(string key, CfgData data)
        {
            if (key == "Name") Name = data.ToString();
            if (key == "Pay") Pay = data.ToString();
            if (key == "\"Note\"") Note = data.ToString();
        }
    }

    /// <summary>Answers one request on loopback, and leaves the connection open when it stops half-way.</summary>
    private sealed class SlowServer : IDisposable
    {
        private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
        private TcpClient? _client;

        public SlowServer(string status, string body, bool stopsHalfWay = false)
        {
            _listener.Start();
            Url = $"http://{_listener.LocalEndpoint}";
            new Thread(() => Answer(status, body, stopsHalfWay)) { IsBackground = true }.Start();
        }

        public string Url { get; }

        public string? Request { get; private set; }

        public void Dispose()
        {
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

                var sent = stopsHalfWay ? body[..(body.Length / 2)] : body;
                _client.GetStream().Write(Encoding.UTF8.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: {body.Length}\r\n\r\n{sent}"));
            }
            catch (Exception exception) when (exception is SocketException or IOException or ObjectDisposedException)
            {
                // The test has ended.
            }
        }
    }
}
