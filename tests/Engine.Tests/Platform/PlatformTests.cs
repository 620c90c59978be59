using System.Diagnostics;
using System.Globalization;

namespace Engine.Tests.Platform;

public sealed class PlatformTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("https://example.org/a", true)]
    [InlineData("mailto:hello@example.org", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("calc.exe", false)]
    [InlineData("game://start?token=secret", false)]
    [InlineData("", false)]
    public void Only_harmless_addresses_are_opened(string address, bool isOpened)
    {
        var shell = new RecordingShell();
        using var world = new World(new WorldOptions { Shell = shell });
        var logged = "";
        Log.Received += entry => logged += entry.Message;
        Assert.Equal(isOpened, Device.OpenUrl(address));
        Assert.Equal(isOpened ? 1 : 0, shell.Opened.Count);
        Assert.DoesNotContain("secret", logged);
    }

    [Theory]
    [InlineData("bizlark://start?crosspromo=bizlark_1&token=secret#key=secret", "bizlark://start?crosspromo=bizlark_1&token=…#key=…")]
    [InlineData("https://example.com/a/b?secret", "https://example.com/a/b?…")]
    [InlineData("token=secret&crosspromo=one", "token=…&crosspromo=one")]
    [InlineData("", "")]
    [InlineData("https://me:secret@example.com", "https://…@example.com")]
    [InlineData("bizlark://me:s=cr&t@start?mail=me@example.com&crosspromo=one", "bizlark://…@start?mail=…&crosspromo=one")]
    [InlineData("https://me:sec@ret@example.com:80/icon@2x.png", "https://…@example.com:80/icon@2x.png")]
    [InlineData("https://example.com:80/icon@2x.png?mail=me@example.com", "https://example.com:80/icon@2x.png?mail=…")]
    [InlineData("https://me:se/c?r#t@example.com/a", "https://…@example.com/a")]
    [InlineData(@"https:\\me:secret@example.com/a", "…@example.com/a")]
    [InlineData("https:/me:secret@example.com", "https:/…@example.com")]
    [InlineData("me:secret@example.com", "…@example.com")]
    [InlineData("mail=me@example.com&crosspromo=one", "mail=…&crosspromo=one")]
    public void The_log_shows_a_link_without_its_values(string link, string shown) => Assert.Equal(shown, link.HideValues("crosspromo"));

    [Theory]
    [InlineData("https://", ":")]
    [InlineData("a@", "//:x")]
    public void A_long_link_does_not_keep_the_log_waiting(string start, string repeated)
    {
        var link = start + string.Concat(Enumerable.Repeat(repeated, 30_000));
        var watch = Stopwatch.StartNew();
        link.HideValues();
        Assert.InRange(watch.Elapsed.TotalSeconds, 0, 2);
    }

    [Fact]
    public void A_file_that_cannot_be_replaced_for_a_moment_is_tried_again()
    {
        var path = Path.Combine(_folder, "save.txt");
        var obstacle = Directory.CreateDirectory(path);

        SafeFile.Write(path, stream =>
        {
            stream.Write("new"u8);
            Task.Factory.StartNew(RemoveObstacle, TaskCreationOptions.LongRunning);
        });

        Assert.Equal("new", File.ReadAllText(path));

        void RemoveObstacle()
        {
            Thread.Sleep(50);
            obstacle.Delete();
        }
    }

    [Fact]
    public void A_file_that_does_not_reach_the_disk_leaves_the_old_one_and_its_backup()
    {
        if (!FailingCall.IsPossible) return;

        var path = Path.Combine(_folder, "save.txt");
        SafeFile.Write(path, "old");
        var failure = Assert.Throws<IOException>(() => FailingCall.Sync.Run(() => SafeFile.Write(path, "new")));

        Assert.Equal(FailingCall.Sync.Error, failure.HResult);
        Assert.Equal("old", File.ReadAllText(path));
    }

    [Fact]
    public void The_new_name_of_a_file_is_brought_to_the_disk_too_and_only_logged_if_that_fails()
    {
        if (!FailingCall.IsPossible) return;

        using var world = new World();
        var logged = "";
        Log.Received += entry => logged += entry;
        var path = Path.Combine(_folder, "save.txt");
        SafeFile.Write(path, "old");

        // The content is on the disk already when the old file gets its new name.
        FailingCall.RunOnThread(() => SafeFile.Write(path, stream => stream.Write("new"u8), keepOldAs: _ =>
        {
            FailingCall.Sync.Begin();
            return path + ".backup";
        }));

        world.Step();
        Assert.Equal("new", File.ReadAllText(path));
        Assert.Contains("After a power cut", logged);
    }

    [Fact]
    public void The_size_of_the_log_file_is_limited()
    {
        using (new World(new WorldOptions { LogFile = Path.Combine(_folder, "log.txt") }))
        {
            for (var i = 0; i < 400; i++) Log.Info(new string('x', 10_000));
        }

        Assert.InRange(Directory.GetFiles(_folder).Sum(file => new FileInfo(file).Length), 500_000, 1_100_000);
    }

    [Fact]
    public void The_log_file_has_the_same_time_format_in_every_culture()
    {
        var file = Path.Combine(_folder, "log.txt");
        var culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("") { DateTimeFormat = { TimeSeparator = "." } };
        using (new World(new WorldOptions { LogFile = file })) Log.Info("hello");
        CultureInfo.CurrentCulture = culture;

        Assert.Matches(@"^[\d-]{10} \d\d:\d\d:\d\d Info: hello", File.ReadAllText(file));
    }

    [Fact]
    public void The_program_has_the_machines_time_and_language_and_new_random_numbers_each_time()
    {
        var language = CultureInfo.CurrentUICulture;
        CultureInfo.CurrentUICulture = new CultureInfo("de");
        var options = WorldOptions.ForThisMachine(_folder, new RecordingShell(), isPlaying: true);
        CultureInfo.CurrentUICulture = language;

        using var lastTime = new World(options);
        var number = Rng.Value;
        using var thisTime = new World(options);
        Assert.NotEqual(number, Rng.Value);
        Assert.Equal("de", Device.SystemCulture.Name);
        Assert.Equal(DateTime.Now, Clock.Now, TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void Random_numbers_repeat_from_a_saved_state()
    {
        using var world = new World();
        var state = Rng.State;
        var first = (Rng.Value, Rng.Range(int.MinValue, int.MaxValue));
        Rng.State = state;
        Assert.Equal(first, (Rng.Value, Rng.Range(int.MinValue, int.MaxValue)));
    }
}
