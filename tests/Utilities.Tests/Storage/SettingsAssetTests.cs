namespace Utilities.Tests.Storage;

public sealed class SettingsAssetTests : WorldTest
{
    private readonly string _path = Path.Combine(Directory.CreateTempSubdirectory("settings-").FullName, "settings.json");

    private SettingsAsset<Options> Asset => new(Path.ChangeExtension(_path, null), static options => options);

    [Fact]
    public void Only_the_changed_setting_is_written()
    {
        const string Text = """
            {
              "Sound": true,
              "Volume": 3,
              "Unknown": {"Kept": 1.50, "Sound": true}
            }

            """;
        File.WriteAllText(_path, Text);
        var asset = Asset;
        asset.Store();
        Assert.Equal(Text, File.ReadAllText(_path));

        // Somebody else edits the file while the program has it open.
        File.WriteAllText(_path, Text.Replace("3", "4"));
        asset.Value = asset.Value! with { Sound = false, Automatic = 1 };
        asset.SetToDirty_Obj();
        Assert.Equal(
            Text.Replace("true,", "false,").Replace("3", "4").Replace("true}", "true},\n  \"Automatic\": 1"), File.ReadAllText(_path));
    }

    [Fact]
    public void A_file_that_cannot_be_read_is_reported_and_never_overwritten()
    {
        File.WriteAllText(_path, "{ \"Sound\": tr");
        var asset = Asset;
        Assert.Null(asset.Value);
        asset.Value = new Options();
        asset.Store();
        Assert.Equal("{ \"Sound\": tr", File.ReadAllText(_path));
        Assert.Contains(_path, Assert.Single(Errors));

        File.WriteAllText(_path, "{}");
        asset = Asset;
        asset.Value = asset.Value! with { Sound = true };
        File.WriteAllText(_path, "half a f");
        asset.Store();
        Assert.Equal("half a f", File.ReadAllText(_path));
        Assert.Equal(2, Errors.Count);
    }

    [Fact]
    public void A_value_that_is_set_before_the_first_read_is_kept()
    {
        File.WriteAllText(_path, """{"Volume": 3}""");
        var asset = Asset;
        asset.Value = new Options(Volume: 4);
        Assert.Equal(4, asset.Value!.Volume);
        asset.Store();
        Assert.Equal("""{"Volume": 4}""", File.ReadAllText(_path));
    }

    private sealed record Options(bool Sound = false, int Volume = 5, int? Automatic = null);
}
