using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector.Collections;

public sealed class RandomCollectionTests : InspectorTest
{
    private static readonly string[] Texts = ["1", "a", ".", "(", " ", "New"];
    private static readonly Key[] Keys = [Key.Enter, Key.Enter, Key.Backspace, Key.Up, Key.Tab];

    private readonly EnterExitContext _sections = new();
    private readonly CollectionInspectorMeta _namedMeta = new("Named", showCopyPasteOptions: true);
    private readonly CollectionInspectorMeta _pricesMeta = new("Prices");
    private readonly CollectionInspectorMeta _scoresMeta = new("Scores");
    private readonly List<Thing?> _named = [.. Enumerable.Range(0, 30).Select(static _ => new Thing())];
    private readonly List<Thing?> _others = [null, new()];
    private readonly List<Shape?> _shapes = [new Circle(), null];
    private readonly List<int> _numbers = [1, 2, 3];
    private readonly List<GameObject?> _objects = [new("one"), null];
    private readonly Dictionary<string, int> _prices = new() { ["a"] = 1, ["b"] = 2 };
    private readonly Dictionary<int, Thing> _things = Enumerable.Range(0, 25).ToDictionary(static key => key, static _ => new Thing());
    private readonly HashSet<string> _tags = ["x", "y"];
    private int[]? _scores;
    private int _entered = -1;
    private int _tag = -1;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Random_taps_and_keys_and_a_game_that_changes_the_collections_do_no_harm(int seed)
    {
        Page = DrawAll;
        Rng.Seed(seed);
        for (var step = 0; step < 1500; step++)
        {
            switch (Rng.Range(0, 8))
            {
                case 0: World.Type(Texts[Rng.Range(0, Texts.Length)]); break;
                case 1: World.Press(Keys[Rng.Range(0, Keys.Length)]); break;
                case 2 when step % 5 == 0: Shrink(); break;
                default: World.TapAt(new Vector2(Rng.Range(0, 1000f), Rng.Range(700, 1920f))); break;
            }
        }

        string[] expected = ["Is Substring of", "Couldn't add some", "cannot be copied"];
        Assert.DoesNotContain(Errors, error => !expected.Any(error.Contains));
        Assert.NotEmpty(Lines);
    }

    [Fact]
    public void Two_worlds_share_no_organising_selection_search_or_copies()
    {
        Page = () => "Named".DuvoLabel().Edit_List(_named);
        Tap("Organize collection elements", "Select All", "Copy selected elements", "Finish moving", "Serch Named");
        World.Type("nothing");

        using var other = new World();
        var window = new GameView.Window(2.5f);
        other.Canvas.AddChild(new GuiPage(() => window.Render(this)));
        other.Step();
        other.TapGui("Organize collection elements");
        other.Step();
        Assert.Contains(other.GuiLines(), static line => line.Contains("<Select All>") && !line.Contains("<Clean buffer>"));
        World.Step();
        Assert.Contains("<inspector/Search>  [nothing]  <Search again>", Lines);
    }

    private void DrawAll()
    {
        using (_sections.StartContext())
        {
            _namedMeta.Enter_List(_named).Nl();
            "Others".DuvoLabel().Enter_List(_others, ref _entered).Nl();
            _pricesMeta.Enter_Dictionary(_prices).Nl();
            _scoresMeta.Enter_Array(ref _scores).Nl();
            if ("Rest".DuvoLabel().IsEntered().Nl()) DrawRest();
        }
    }

    private void DrawRest()
    {
        "Shapes".DuvoLabel().Edit_List(_shapes);
        "Numbers".DuvoLabel().Edit_List(_numbers);
        "Objects".DuvoLabel().Edit_List_UObj(_objects);
        "Things".DuvoLabel().Edit_Dictionary(_things);
        Edit_HashSet(_tags, ref _tag, out _);
    }

    private void Shrink()
    {
        if (_named.Count > 0) _named.RemoveRange(0, Rng.Range(0, _named.Count));
        if (_prices.Count > 0) _prices.Remove(_prices.Keys.First());
        if (_things.Count > 0) _things.Remove(_things.Keys.First());
        _numbers.Clear();
        _scores = null;
        for (var i = Rng.Range(0, 30); i > 0; i--) _named.Add(new Thing());
    }

    [Serializable]
    private sealed class Thing : IDUVO, IGotName, IGotIndex
    {
        public int Size;

        public string NameForInspector { get; set; } = "";

        public int IndexForInspector { get; set; }

        public void Inspect() => "Size".DuvoLabel(90).Edit(ref Size).Nl();
    }

    private abstract class Shape;

    private sealed class Circle : Shape;
}
