using static Tarnwick.Utils.ICfgObjectExplorer;

namespace Utilities.Tests.TaggedText;

public sealed class ObjectExplorerTests : WorldTest
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void A_text_is_edited_two_levels_down_and_comes_back_from_its_file()
    {
        var room = new Room { Name = "Attic", Lamp = { Height = 3 } };
        var state = new CfgState { NameForInspector = "state" };
        state.Capture(room);

        var lamp = state.dataExplorer.Open()!.Single(entry => entry.tag == "lamp");
        lamp.Open()![0].data = new CfgData("4");
        Assert.Equal(room.Encode().ToString(), state.dataExplorer.data.ToString());
        state.SaveToAssets(_folder);

        var explorer = new ICfgObjectExplorer();
        var loaded = explorer.Load(new TextAsset(Path.Combine(_folder, "state.bytes")));
        loaded.WriteTo(room);
        Assert.Equal(("state", "06/01/2026 09:00:00"), (loaded.NameForInspector, explorer.states[0].comment));
        Assert.Equal(("Attic", 4), (room.Name, room.Lamp.Height));

        lamp.Open()![0].data = new CfgData("5");
        lamp.Reload();
        Assert.Equal("4", lamp.Open()![0].data.ToString());
    }

    [Theory]
    [InlineData("either | or")]
    [InlineData("Tom|5|apples and pears")]
    [InlineData("a|1|x|b|1|y|and more")]
    public void Text_that_only_looks_nested_is_kept_and_reported_once(string text)
    {
        var entry = new ICfgProperty("note", new CfgData(text));
        Assert.Null(entry.Open() ?? entry.Open());
        Assert.Single(Errors, message => message.Contains("No '|' after"));
        Assert.True(entry.UpdateData());
        Assert.Equal((text, text.Length), (entry.data.ToString(), entry.GetCount()));
    }

    [Theory]
    [InlineData("")]
    [InlineData("a|b")]
    public void A_tag_that_would_make_the_text_unreadable_is_refused(string tag)
    {
        var room = new Room { Name = "Attic" };
        var state = new CfgState();
        state.Capture(room);
        state.dataExplorer.Open()![0].tag = tag;
        room.Name = "Cellar";

        state.WriteTo(room);
        state.SaveToAssets(_folder);

        Assert.Equal("Cellar", room.Name);
        Assert.Empty(Directory.GetFiles(_folder));
        Assert.Equal("name|5|Attic|lamp|6|h|1|0||", state.dataExplorer.data.ToString());
        Assert.Equal(2, Errors.Count(message => message.Contains($"'{tag}' cannot be a tag")));
    }

    [Fact]
    public void An_object_is_saved_among_the_assets_and_read_again()
    {
        new Room { Name = "Cellar" }.SaveToAssets(_folder, "room");
        Assert.Equal("Cellar", ((Room?)null).LoadFromResources(_folder, "room").Name);
        Assert.Equal("kept", new Room { Name = "kept" }.LoadFromResources(_folder, "missing").Name);
        Assert.Null(TwFile.Load.TryLoadAsTextAsset("no asset"));
    }

    private sealed class Room : ICfg
    {
        public string? Name { get; set; }

        public Lamp Lamp { get; } = new();

        public CfgEncoder Encode() => new CfgEncoder().Add_String("name", Name).Add("lamp", Lamp);

        public void DecodeTag(string key, CfgData data)
        {
            if (key == "name") Name = data.ToString();
            if (key == "lamp") Lamp.Decode(data);
        }
    }

    private sealed class Lamp : ICfg
    {
        public int Height { get; set; }

        public CfgEncoder Encode() => new CfgEncoder().Add("h", Height);

        public void DecodeTag(string key, CfgData data) => Height = data.ToInt();
    }
}
