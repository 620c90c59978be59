using System.Text;

namespace Engine.Tests.Platform;

public sealed class PreferencesTests : IDisposable
{
    private static readonly TimeSpan Soon = TimeSpan.FromSeconds(20);

    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    private readonly WorldOptions _options;
    private readonly string _deviceId;

    public PreferencesTests()
    {
        _options = new WorldOptions { DataFolder = _folder };
        using (new World(_options))
        {
            Preferences.SetFloat("volume", 0.5f);
            Preferences.SetString("language", "de");
            _deviceId = Device.Id;
        }
    }

    private string FilePath => Path.Combine(_folder, "preferences.json");

    /// <summary>Read in a way that Windows allows while the game replaces the file.</summary>
    private string Stored => Encoding.UTF8.GetString(GuardedFile.Read(FilePath)!);

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("{\"cut")]
    [InlineData("")]
    [InlineData(null)]
    public void A_damaged_or_missing_file_costs_nothing_and_is_kept_under_another_name(string? damage)
    {
        if (damage is null) File.Delete(FilePath);
        else File.WriteAllText(FilePath, damage);

        for (var start = 0; start < 2; start++)
        {
            using var world = new World(_options);
            Assert.Equal((0.5f, "de"), (Preferences.GetFloat("volume"), Preferences.GetString("language")));
            Preferences.SetString("more", "1");
        }

        Assert.Equal(damage is null ? [] : [damage], Directory.GetFiles(_folder, "*damaged*").Select(File.ReadAllText));
    }

    [Fact]
    public void A_file_edited_by_hand_can_begin_with_a_byte_order_mark()
    {
        File.WriteAllText(FilePath, File.ReadAllText(FilePath).Replace("de", "ru"), Encoding.UTF8);
        using (new World(_options)) Assert.Equal("ru", Preferences.GetString("language"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_file_that_cannot_be_read_for_a_moment_keeps_what_it_has_and_gets_the_changes_made_meanwhile(bool untilClosing)
    {
        var reader = File.Open(FilePath, FileMode.Open, FileAccess.Read, FileShare.None);
        using (new World(_options))
        {
            Preferences.SetString("language", "ru");
            Assert.Equal((0, false), (Preferences.GetFloat("volume"), Preferences.Loaded.IsCompleted));
            Assert.Equal(Device.Id, Device.Id);
            var release = new Thread(() =>
            {
                Thread.Sleep(300);
                reader.Dispose();
            });
            release.Start();
            if (!untilClosing)
            {
                Assert.True(SpinWait.SpinUntil(() => Preferences.Loaded.IsCompleted, Soon));
                Assert.Equal((0.5f, "ru"), (Preferences.GetFloat("volume"), Preferences.GetString("language")));
            }
        }

        using (new World(_options))
            Assert.Equal((0.5f, "ru", _deviceId), (Preferences.GetFloat("volume"), Preferences.GetString("language"), Device.Id));
    }

    [Fact]
    public void A_failed_write_is_repeated()
    {
        var obstacle = Directory.CreateDirectory(FilePath + ".tmp");
        using var world = new World(_options);
        Preferences.SetString("language", "ru");
        Thread.Sleep(100);
        obstacle.Delete();

        Assert.True(SpinWait.SpinUntil(() => Stored.Contains("ru"), Soon));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_change_that_must_not_be_lost_is_in_the_file_when_it_succeeds_and_is_forgotten_when_it_fails(bool fails)
    {
        var obstacle = Directory.CreateDirectory(FilePath + ".tmp");
        if (!fails) obstacle.Delete();
        using (new World(_options))
        {
            Preferences.SetString("language", "ru");
            var changing = Preferences.TryChange("bought", list => list + "sock");
            Assert.True(SpinWait.SpinUntil(() => changing.IsCompleted, Soon));
            Assert.Equal((!fails, !fails), (changing is { Result: true }, Stored.Contains("sock")));
            if (fails) obstacle.Delete();
        }

        using (new World(_options))
            Assert.Equal((fails ? "" : "sock", "ru"), (Preferences.GetString("bought"), Preferences.GetString("language")));
    }

    [Fact]
    public void Closing_the_program_waits_for_a_change_that_must_not_be_lost()
    {
        Task<bool> changing;
        using (new World(_options)) changing = Preferences.TryChange("bought", _ => "sock");

        Assert.True(changing is { IsCompletedSuccessfully: true, Result: true });
        using (new World(_options)) Assert.Equal("sock", Preferences.GetString("bought"));
    }
}
