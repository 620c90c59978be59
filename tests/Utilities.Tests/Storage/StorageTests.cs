using static Tarnwick.Utils.TwFile;

namespace Utilities.Tests.Storage;

public sealed class StorageTests : IDisposable
{
    private static readonly RelativeLocation Progress = new("Game Save", "Player.Progress");

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();
    private readonly RecordingShell _shell = new();
    private readonly List<LogEntry> _logged = [];
    private readonly World _world;

    public StorageTests()
    {
        _world = new World(new WorldOptions { DataFolder = Path.Combine(_folder.FullName, "data"), Shell = _shell });
        Log.Received += _logged.Add;
    }

    public void Dispose()
    {
        _world.Dispose();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void A_dictionary_is_stored_as_two_lists()
    {
        Assert.False(Load.FromPersistentPath.JsonTry(Progress, out SerializableDictionary<string, string>? _));
        Assert.True(Save.ToPersistentPath.JsonTry(new SerializableDictionary<string, string> { ["A"] = "1", ["B"] = "2" }, Progress));

        Assert.Equal("""{"keys":["A","B"],"values":["1","2"]}"""u8, File.ReadAllBytes(Load.FromPersistentPath.FullPath(Progress)));
        Assert.Equal(["Player.Progress"], Explorer.GetFileNamesFromPersistentFolder("Game Save"));
        Assert.True(Load.FromPersistentPath.JsonTry(Progress, out SerializableDictionary<string, string>? read));
        Assert.Equal("2", read!["B"]);
    }

    [Theory]
    [InlineData("""{"keys":["a","b","a"],"values":[1,2,3]}""", "[a, 3][b, 2]")]
    [InlineData("""{"keys":["a",null],"values":[1,2]}""", "[a, 1]")]
    [InlineData("""{"keys":["a","b"],"values":[1]}""", "")]
    [InlineData("""{"keys":["a"]}""", "")]
    public void A_faulty_dictionary_is_reported_and_still_loads(string json, string content)
    {
        Assert.Equal(content, string.Concat(PlainJson.FromJson<SerializableDictionary<string, int>>(json)!));
        Assert.Single(_logged);
    }

    [Fact]
    public void A_set_is_stored_as_one_list()
    {
        var days = PlainJson.FromJson<Days>("""{"_values":[5,5]}""")!;
        days[DayOfWeek.Monday] = true;
        Assert.Equal("""{"_values":[5,1]}""", PlainJson.ToJson(days));
    }

    [Fact]
    public void An_interrupted_write_leaves_the_old_file_intact()
    {
        var path = Load.FromPersistentPath.FullPath(Progress);
        Save.ToPersistentPath.String(Progress, "old");

        // First the temporary file of a killed process, then one that cannot be written.
        File.WriteAllText(path + ".tmp", "half of a much longer sa");
        Assert.Equal("old", Load.FromPersistentPath.String(Progress));
        Save.ToPersistentPath.String(Progress, "new");
        Directory.CreateDirectory(path + ".tmp");
        Assert.False(Save.ToPersistentPath.JsonTry(new Point(), Progress));
        Assert.Equal("new", Load.FromPersistentPath.String(Progress));
    }

    [Fact]
    public void A_bytes_file_holds_one_text_and_nothing_else()
    {
        var location = new RelativeLocation("", "note", asBytes: true);
        var path = Load.FromPersistentPath.FullPath(location);
        Save.ToPersistentPath.String(location, "é");
        var bytes = File.ReadAllBytes(path);
        Assert.Equal("0001000000FFFFFFFF0100000000000000060100000002C3A90B", Convert.ToHexString(bytes));
        Assert.Equal("é", Load.FromPersistentPath.String(location));

        const int RecordKind = 17;
        foreach (var damaged in new byte[][] { bytes[..^2], [.. bytes[..RecordKind], 0x05, .. bytes[(RecordKind + 1)..]] })
        {
            File.WriteAllBytes(path, damaged);
            Assert.ThrowsAny<SystemException>(() => Load.FromPersistentPath.String(location));
        }
    }

    [Theory]
    [InlineData(null, false, 1)]
    [InlineData("""{"X":9,"Y":oops}""", false, 1)]
    [InlineData("""{"X":9}""", true, 9)]
    public void Overriding_keeps_the_target_unless_it_succeeds(string? json, bool succeeds, int x)
    {
        if (json is not null) Save.ToPersistentPath.String(Progress, json);
        var point = new Point { X = 1, Y = 2 };
        Assert.Equal(succeeds, Load.FromPersistentPath.TryOverrideFromJson(Progress, ref point));
        Assert.Equal(x, point.X);
        Assert.Equal(2, point.Y);
    }

    [Fact]
    public void A_location_stores_objects_in_the_data_folder_alone()
    {
        var target = new Location(LocationEnum.PersistantPath, "", "point");
        var point = new Point { X = 4 };
        Assert.True(target.TrySaveJson(point));
        point.X = 0;
        Assert.True(target.TryOverrideFromJson(ref point));
        Assert.Equal(4, point.X);
        Assert.Equal([true, false], [Delete.InPersistentFolder.FileTry(target), Delete.InPersistentFolder.FileTry("", "point")]);

        var shipped = new Location(LocationEnum.Resources, "", "point");
        Assert.False(shipped.TrySaveJson(point) || shipped.TryOverrideFromJson(ref point));
        Assert.Equal(["Try Save Json", "Try Load Json"], _logged.Select(entry => entry.Message.Split(" for ")[^1]));
    }

    [Fact]
    public void Only_folders_below_the_persistent_one_are_deleted()
    {
        Save.ToPersistentPath.String(Progress, "kept");
        var sibling = _folder.CreateSubdirectory("data2").FullName;
        string[] refused = ["", ".", "..", "../data2", "../data/", "Game Save/..", sibling];
        foreach (var folder in refused) Delete.InPersistentFolder.DeleteDirectory(folder, deleteSubdirectories: true);

        Assert.Equal(refused.Length, _logged.Count);
        Assert.True(Directory.Exists(sibling));
        Assert.Equal("kept", Load.FromPersistentPath.String(Progress));

        Delete.InPersistentFolder.DeleteDirectory(Progress, deleteSubdirectories: true);
        Assert.Empty(Explorer.GetFolderNamesFromPersistentFolder(""));
    }

    [Fact]
    public void Nothing_that_could_be_a_program_is_opened()
    {
        Save.ToPersistentPath.String(Progress, "");
        Explorer.OpenPath(Load.FromPersistentPath.FullPath(Progress));
        Explorer.OpenUrl("file:///bin/sh");
        Explorer.OpenPersistentFolder();
        TwPlexo.SendEmail("a@example.org", "1 + 1", "&");
        Assert.Equal([new Uri(Device.DataFolder), new Uri("mailto:a@example.org?subject=1%20%2B%201&body=%26")], _shell.Opened);
    }

    [Fact]
    public void A_texture_is_sampled_by_nearest_pixels_and_saved_as_PNG_under_any_name()
    {
        var texture = new Texture(4, 4, TextureFormat.Alpha);
        texture.Write(0, 0, 4, 4, [.. Enumerable.Range(0, 16).Select(index => (byte)index)]);
        Assert.Equal([0, 2, 8, 10], texture.GetPixels32(2, 2).Select(pixel => pixel.A));

        Save.TextureOutsideAssetsFolder(_folder.FullName, "shot", ".jpg", texture);
        Assert.Equal("PNG"u8, File.ReadAllBytes(Path.Combine(_folder.FullName, "shot.jpg")).AsSpan(1, 3));
    }

    [Fact]
    public void A_preference_is_read_once_and_written_at_once()
    {
        var early = new PlayerPrefValue.Int("k", 10);
        var writer = new PlayerPrefValue.Int("k", 10);
        Assert.Equal(10, early.GetValue());
        Assert.False(early.SetByUser());

        writer.SetValue(3);
        Assert.Equal(10, early.GetValue());
        Assert.Equal(3, new PlayerPrefValue.Int("k", 10).GetValue());
        Assert.True(new PlayerPrefValue.Bool("k", false).GetValue());

        writer.Clear();
        Assert.Equal(10, Preferences.GetInt("k"));
        Assert.True(writer.SetByUser());
    }

    private sealed class Days : SerializableHashSetForEnum<DayOfWeek>;

    private sealed class Point
    {
        public int X, Y;
    }
}
