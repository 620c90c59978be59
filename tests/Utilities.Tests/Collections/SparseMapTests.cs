namespace Utilities.Tests.Collections;

public sealed class SparseMapTests : WorldTest
{
    [Fact]
    public void Reading_an_empty_index_creates_its_value_once()
    {
        var map = new UnNullable<Note>();
        Assert.Same(map[5], map[5]);
        Assert.Null(map.GetIfExists(6));
        Assert.Null(map[-1]);
        Assert.Equal((1, 0), (map.GetCount(), map.Depth));

        Assert.Equal(0, map.AddNew());
        _ = (map[1], map[2]);
        Assert.Equal(3, map.AddNew());
        Assert.Equal([0, 1, 2, 3, 5], Indexes(map));

        var last = 0;
        foreach (var note in map)
        {
            last = map.CurrentEnumerationIndex;
            Assert.Same(note, map[last]);
        }

        Assert.Equal(5, last);
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_index_that_the_tree_cannot_hold_creates_nothing()
    {
        var values = new UnNullableCfg<Note>();
        var lists = new UnNullableLists<int>();
        Assert.Null(values[CountlessBase.IndexLimit]);
        Assert.Null(lists[int.MaxValue]);
        Assert.Equal((2, 0, 0), (Errors.Count, values.GetCount(), lists.GetCount()));
    }

    [Fact]
    public void Objects_are_stored_under_their_indexes()
    {
        const string Fresh = "inds|0||vals|0||last|1|0|add|1|n|del|1|n|";
        var map = new CountlessCfg<Note> { [4] = new Note("four"), [70] = new Note("seventy"), [9] = null };
        var copy = new CountlessCfg<Note> { [1] = new Note("gone") };
        Assert.Equal(Fresh, new CountlessCfg<Note>().Encode().ToString());

        copy.Decode(map.Encode().CfgData);
        Assert.Equal(["four", "seventy"], copy.GetAllObjs(out var indexes).Select(note => note.Text));
        Assert.Equal([4, 70], indexes);

        const string Settings = "brws|1|4|last|1|2|add|1|y|del|1|y|";
        copy.Decode(new CfgData(Settings));
        Assert.Equal("inds|0||vals|0||" + Settings, copy.Encode().ToString());
    }

    [Theory]
    [InlineData("vals|13|e|8|t|3|one|||")]
    [InlineData("inds|7|e|2|-1||vals|13|e|8|t|3|one|||")]
    [InlineData("inds|6|e|1|3||vals|26|e|8|t|3|one||e|8|t|3|two|||")]
    public void Values_without_a_place_are_reported_once_and_left_out(string text)
    {
        var map = new CountlessCfg<Note>();
        map.Decode(new CfgData(text));
        Assert.Equal((0, 1), (map.GetCount(), Errors.Count));

        map[0] = new Note("still works");
        Assert.Equal([0], Indexes(map));
    }

    [Fact]
    public void Only_lists_with_elements_are_stored()
    {
        var map = new UnNullableCfgLists<Note>();
        map[2]!.AddRange([new Note("a"), new Note("b")]);
        Assert.Empty(map[7]!);
        Assert.Equal("2|22|e|6|t|1|a||e|6|t|1|b|||", map.Encode().ToString());

        var copy = new UnNullableCfgLists<Note>();
        copy.Decode(map.Encode().CfgData);
        Assert.Equal(["a", "b"], copy[2]!.Select(note => note.Text));
        Assert.Null(copy.GetIfExists(7));
    }

    [Fact]
    public void Colours_are_stored_by_index()
    {
        var colors = new Countless<Color> { [3] = new Color(0.1234f, 0, 1), [900] = Color.White };
        colors.Encode().CfgData.ToCountless(out var copy);
        Assert.Equal([new Color(0.123f, 0, 1), Color.White], copy.GetAllObjs(out var indexes));
        Assert.Equal([3, 900], indexes);
    }

    private static List<int> Indexes<T>(Countless<T> map)
    {
        map.GetAllObjs(out var indexes);
        return indexes;
    }

    private sealed class Note(string? text) : ICfg
    {
        public Note() : this(null) { }

        public string? Text { get; private set; } = text;

        public CfgEncoder Encode() => new CfgEncoder().Add_String("t", Text);

        public void DecodeTag(string key, CfgData data) => Text = data.ToString();
    }
}
