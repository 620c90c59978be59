using System.IO.Compression;
using System.Text;
using Game.Data.Reports;

namespace Game.Tests.Data;

public sealed class LogReportTests : IDisposable
{
    private const string Accepted = """200 {"ok":true,"file":{"id":"F1"}}""";
    private const string Token = "token-of-the-makers";

    private readonly ScriptedServer _server = new(Accepted);

    private TestSetup Setup => TestSetup.Quiet() with
    {
        Config = new()
        {
            CheckDataAtStart = false,
            LogReports = new()
            {
                ApiUrl = _server.Url,
                WebhookUrl = _server.Url + "/hook/secret",
                Token = Token,
                DevChannelId = "dev",
                ReportsChannelId = "reports",
            },
        },
        Services = services =>
        {
            services.Bind<TalkativeService>();
            services.Bind<BrokenService>();
        },
    };

    public void Dispose() => _server.Dispose();

    [Fact]
    public void The_server_receives_the_report_that_was_written()
    {
        using var game = TestGame.WithoutWindows(Setup);
        Log.Warning("The taco is cold");
        var reports = game.Get<LogSenderService>();
        reports.SendReport(IssueType.TestingLog, "Крошки в клавиатуре");
        Assert.True(reports.ReportSent);
        Play(game);

        var (head, body, _) = Assert.Single(_server.Requests);
        Assert.StartsWith("POST /api/files.upload ", head);
        Assert.Contains(Encoding.Latin1.GetString(File.ReadAllBytes(reports.ReportPath)), body);
        Assert.All([Token, "reports", Path.GetFileName(reports.ReportPath)], part => Assert.Contains(part, body));
        Assert.Matches(@"^\d+\.\d+\.\d+_\w+_release_1_6__1_TestingLog\.txt\.gz$", Path.GetFileName(reports.ReportPath));

        var text = Unpack(reports.ReportPath);
        Assert.Equal(["TestingLog", "Крошки в клавиатуре", ""], text.Take(3));
        Assert.Equal(27, text.IndexOf("isLowMemory: False") - text.IndexOf("INFO") - 2);
        Assert.Contains("batteryLevel: unknown", text);
        Assert.Equal("Warning", text[text.IndexOf("The taco is cold") - 1]);
        Assert.Equal(["SERVICES LOGS", "", "TalkativeService", "All is well", "", "BrokenService", "Get data from service error"],
            text.Skip(text.IndexOf("SERVICES LOGS")).Take(7));
        Assert.DoesNotContain(text.Concat(game.Logged.Select(entry => entry.Message)), line => line.Contains(Token));

        game.Restart();
        game.World.Inspect(((IDUVO)game.Get<LogSenderService>()).Inspect);
        game.World.TapGui("Send dev logs to slack");
        game.World.Step();
        Assert.EndsWith("__2_UserProblem.txt.gz", game.Get<LogSenderService>().ReportPath);
        Assert.Contains($"Saved as {game.Get<LogSenderService>().ReportPath}", game.World.GuiLines());
    }

    [Theory]
    [InlineData("drop", "")]
    [InlineData("stall", "Request timeout")]
    [InlineData("503 ", "HTTP 503")]
    [InlineData("307 https://example.invalid/", "HTTP 307 leads to 'example.invalid', which is refused")]
    [InlineData("200 <html>", "the reply cannot be read")]
    [InlineData("""200 {"ok":false,"error":"invalid_auth"}""", "the chat answered 'invalid_auth'")]
    public void A_failed_upload_names_its_cause_and_leaves_the_file(string answer, string cause)
    {
        _server.AnswerFromNowOn(answer);
        using var game = TestGame.WithoutWindows(Setup).ExpectError("Uploaded new file to slack: failed").ExpectError(cause);
        var reports = game.Get<LogSenderService>();
        reports.SendReport(IssueType.UserProblem, "");
        Play(game);

        Assert.Contains(reports.ReportPath, Assert.Single(game.Errors));
        Assert.Equal(["UserProblem", "", ""], Unpack(reports.ReportPath).Take(3));
    }

    [Fact]
    public void Without_an_address_the_report_is_only_written()
    {
        using var game = TestGame.WithoutWindows().ExpectError("LogReports has no https address");
        var reports = game.Get<LogSenderService>();
        reports.SendReport(IssueType.UserProblem, "");
        Assert.Contains(reports.ReportPath, Assert.Single(game.Errors));
        Assert.True(File.Exists(reports.ReportPath));
    }

    [Fact]
    public void Texts_are_sent_as_files_and_messages_to_the_webhook()
    {
        using var game = TestGame.WithoutWindows(Setup);
        var slack = new SlackManager(game.Get<BootstrapConfig>().LogReports);
        slack.SendTextContent("a b", SlackChannelType.Develop);
        Play(game);
        slack.SendSimpleText("hello", SlackChannelType.Report).Forget();
        Play(game, requests: 2);

        Assert.Equal($"token={Token}&channels=dev&filetype=text&content=a+b", _server.Requests.First().Body);
        Assert.StartsWith("POST /hook/secret ", _server.Requests.Last().Head);
        Assert.Equal(
            """payload={"channel":null,"username":null,"text":"Log from game. Please see!","attachments":[{"text":"hello"}]}""",
            Uri.UnescapeDataString(_server.Requests.Last().Body.Replace('+', ' ')));
    }

    private static List<string> Unpack(string path)
    {
        using var text = new StreamReader(new GZipStream(File.OpenRead(path), CompressionMode.Decompress));
        return [.. text.ReadToEnd().Split(Environment.NewLine)];
    }

    // The reply is used a few frames after it has arrived.
    private void Play(TestGame game, int requests = 1)
    {
        var logged = game.Logged.Count;
        bool IsDone() => _server.Requests.Count == requests && (requests > 1 || game.Logged.Count > logged);
        _server.PlayUntil(game.World, IsDone, timeOutSeconds: 60);
    }

    private sealed class TalkativeService : IServiceLogInfo
    {
        public string GetLogInfo() => "All is well";
    }

    private sealed class BrokenService : IServiceLogInfo
    {
        public string GetLogInfo() => throw new InvalidOperationException("Out of tacos");
    }
}
