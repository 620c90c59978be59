using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector.Editors;

public sealed class ChoiceTests : InspectorTest
{
    private const string NothingChosen = "-1 ... (foldout to select)";

    [Fact]
    public void An_element_is_chosen_from_a_list_that_a_foreign_value_can_join()
    {
        var city = "Rome";
        var cities = new List<string> { "a/b.Oslo", "Paris", "", "Paris" };
        Page = () => Select(ref city, cities, stripSlashes: true).Nl();
        Tap(">[Rome] [Show]");
        World.Step();
        Assert.Equal(["[Hide] [Rome]...", "b.Oslo", "Paris", "2:", "Paris", "[[Rome]]", "<Insert into list>"], Lines);

        Tap("Insert into list");
        Assert.Equal("Rome", cities[^1]);
        Tap("b.Oslo");
        Assert.Equal("a/b.Oslo", city);
        World.Step();
        Assert.DoesNotContain("<Insert into list>", Lines);
    }

    [Fact]
    public void A_component_is_chosen_among_those_of_its_class_or_removed()
    {
        List<Component> components = [new Image(), new Group()];
        Group? group = null;
        Page = () => "Class".DuvoLabel().Select_SameClass_or_edit(ref group, components).Nl();
        Tap($">{NothingChosen} [Show]");
        World.Step();
        Assert.Equal(["Class  [Hide] -1 ... ...  Group"], Lines);

        Tap("Group");
        Assert.Same(components[1], group);
        Tap("Delete");
        Assert.Null(group);
    }

    [Fact]
    public void A_long_list_is_searched_and_a_pattern_that_takes_too_long_matches_nothing_from_then_on()
    {
        var size = 3;
        var sizes = Enumerable.Range(1, 9).ToArray();
        Page = () => Select(ref size, sizes).Nl();
        Tap(">3 [Show]");
        World.Step();
        Assert.Equal("Search  []", Lines.ElementAt(1));
        Type("[]", "[");
        Assert.Equal(["[Hide] 3...", "Search  [[]", "[3]"], Lines);
        World.Run(0.1);
        Assert.Single(Errors);

        World.Type("78]");
        Tap("8");
        Assert.Equal(8, size);

        Assert.False("(a+)+$".IsSubstringOf(new string('a', 40) + "!"));
        Assert.False("(a+)+$".IsSubstringOf("a"));
    }

    [Fact]
    public void Every_kind_of_choice_offers_what_it_should()
    {
        var (ann, bob) = (new Named("Ann", 7), new Named("Bob", 3));
        List<Named> people = [ann, bob];
        Named[] array = [ann, bob];
        var byNumber = people.ToDictionary(named => named.IndexForInspector);
        var titles = new Dictionary<string, string> { ["hp"] = "HP bar", ["x"] = "Speed" };
        var sizes = new Dictionary<int, string> { [10] = "ten", [20] = "twenty" };

        Assert.Equal(ColorChanel.A, Chosen(ColorChanel.B, "B", "A", (ref value) => Edit_Enum(ref value)));
        Assert.Equal(ColorChanel.A, Chosen(ColorChanel.B, "2:B", "1: 3:A", (ref value) => Edit_Enum(ref value, [2, 3])));
        Assert.Equal(ColorChanel.A, Chosen(ColorChanel.B, "!Errr! B", "Ann", (ref value) => "".DuvoLabel()
            .Edit_Enum(ref value, channel => channel == ColorChanel.A ? ann : throw new IOException())));
        Assert.Equal(3, Chosen(2, "B", "A", (ref value) => "".DuvoLabel().Edit_Enum<ColorChanel>(ref value)));
        Assert.Equal(3, Chosen(7, "...", "0: 3:A", (ref value) => "".DuvoLabel().Edit_Enum<ColorChanel>(ref value, [3])));
        Assert.Equal(6, Chosen(5, "5: ", "6: 6: ", (ref value) => "Layer".DuvoLabel().Edit_Layer(ref value)));

        Assert.Equal(16, Chosen(8, "8", "16", (ref value) => SelectPow2(ref value, 3, int.MaxValue)));
        Assert.Equal(4, Chosen(9, "[9]", "4", (ref value) => "".DuvoLabel().Select(ref value, 2, 4)));
        Assert.Equal(20, Chosen(10, "ten", "twenty", (ref value) => Select(ref value, sizes, 50)));
        Assert.Equal("a", Chosen("b", "b", "0: a", (ref value) => Select(ref value, new List<string> { "a", "", "b" })));
        Assert.Equal("a", Chosen("c", "...", "0: a", (ref value) => "".DuvoLabel().Select(ref value, new HashSet<string> { "a", "b" })));
        Assert.Equal("x", Chosen("hp", "HP bar", "x: Speed", (ref value) => Select(ref value, titles)));
        Assert.Equal(bob, Chosen(ann, "Ann", "Bob", (ref value) => Select(ref value, byNumber)));

        Assert.Equal(bob, Chosen(ann, "[Ann]", "Bob", (ref value) => "".DuvoLabel().Select(ref value, people, named => named == bob)));
        Assert.Equal(1, Chosen(0, "[0]", "1: Bob", (ref value) => "".DuvoLabel().Select(ref value, people, named => named == bob, true)));
        Assert.Equal(1, Chosen(-1, "[-1]", "Bob", (ref value) => Select_Index(ref value, people, 50)));
        Assert.Equal(1, Chosen(-1, "0: Ann", "1: Bob", (ref value) => "".DuvoLabel().Select_Index(ref value, array, showIndex: true)));
        Assert.Equal("Bob", Chosen("Ann", "Ann", "Bob", (ref value) => "".DuvoLabel().Select_iGotName(ref value, people)));
        Assert.Equal("Bob", Chosen("Cid", "[Cid]", "Bob", (ref value) => "".DuvoLabel().Select_iGotDisplayName(ref value, people)));
        Assert.Equal(3, Chosen(7, "7: Ann", "3: Bob", (ref value) => "".DuvoLabel().Select_iGotIndex(ref value, people, showIndex: true)));

        var dog = new Dog { Age = 4 };
        Assert.Equal(new Cat { Age = 4 }, Chosen<Pet?>(dog, "dog", "0: cat", (ref value) => "".DuvoLabel().SelectType(ref value)));
        Assert.Equal(typeof(Dog), Chosen<Type?>(null, NothingChosen, "Dog", (ref value) => Select(ref value, [typeof(Dog)], "Pet")));

        var text = "a";
        Page = () => Select(ref text, new List<string> { "a", "b" }).Nl();
        Tap(">a [Show]", "1: b");
        World.Step();
        Assert.Equal([">b [Show]"], Lines);
    }

    [Fact]
    public void A_text_is_chosen_or_typed_to_its_end()
    {
        string? city = null;
        List<string> cities = ["south/Rome", "Oslo"];
        Page = () => "City".DuvoLabel().Select_or_edit(ref city, cities).Nl();
        Type("[]", "Bergen");
        World.Press(Key.Enter);
        World.Step();
        Assert.Equal(("Bergen", "<Delete>  City  >[Bergen] [Show]  <Insert into list>"), (city, Lines.Single()));

        Tap("Delete");
        Assert.Equal("", city);
    }

    [Fact]
    public void The_objects_of_the_scene_are_looked_for_again_on_request()
    {
        var (lamp, spare) = (new Lamp(), new Lamp());
        Show(new GameObject("Hall") { Components = [lamp] });
        Lamp? chosen = null;
        Page = () => "Lamp".DuvoLabel().SelectInScene(ref chosen).Nl();
        Tap($">{NothingChosen} [Show]");
        Show(new GameObject("Attic") { Active = false, Components = [spare] });
        World.Step();
        Assert.Contains("Lamp on Hall", string.Join(' ', Lines));

        Tap("Refresh List");
        World.Step();
        Tap("Lamp on Attic");
        Assert.Same(spare, chosen);
    }

    [Fact]
    public void Tabs_show_the_page_of_the_chosen_one()
    {
        var tabs = new TabContext();
        var inner = new TabContext();
        Page = () =>
        {
            using (tabs.StartContext())
            {
                AddTab("One", () => "first page".DuvoLabel().Nl());
                AddTab("Two", () =>
                {
                    using (inner.StartContext()) AddTab("Inner", () => "inner page".DuvoLabel().Nl());
                });
            }

            AddTab("Lost", () => { });
        };
        World.Step();
        Assert.Equal(["•One  Two", "first page", "NO TAB CONTEXT FOR Lost"], Lines);
        Tap("Two");
        Assert.Equal(["One  •Two", "•Inner", "inner page", "NO TAB CONTEXT FOR Lost"], Lines);
    }

    private T Chosen<T>(T value, string closed, string entry, Editor<T> draw)
    {
        Page = () => draw(ref value).Nl();
        Tap($">{closed} [Show]", entry);
        Page = FoldInNow;
        World.Step();
        return value;
    }

    private sealed class Lamp : Component;

    private abstract record Pet(string ClassTag) : ICfg, IGotClassTag
    {
        public int Age { get; set; }

        public CfgEncoder Encode() => new CfgEncoder().Add("age", Age);

        public void DecodeTag(string key, CfgData data) => Age = data.ToInt();
    }

    [TaggedTypes.Tag("cat")]
    private sealed record Cat() : Pet("cat");

    [TaggedTypes.Tag("dog")]
    private sealed record Dog() : Pet("dog");

    private sealed class Named(string name, int index) : IGotName, IGotReadOnlyName, IGotIndex
    {
        public string NameForInspector { get; set; } = name;

        public int IndexForInspector { get; set; } = index;

        public string GetReadOnlyName() => NameForInspector;
    }
}
