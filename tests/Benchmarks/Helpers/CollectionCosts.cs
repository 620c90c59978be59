/*
 * Times how long the inspector takes to draw a large list and a large dictionary: at the first
 * section, at the last one, and when a search jumps to the end. Each collection gets a world and a
 * page of its own, and its three measurements build on each other, since each tap changes what the
 * next one finds.
 */
using System.Diagnostics;
using static Tarnwick.Inspect.duvo;

namespace Benchmarks.Helpers;

/// <summary>Developer pages with a list and a dictionary of ten thousand elements.</summary>
internal sealed class CollectionCosts : IDUVO
{
    private const int Elements = 10_000;
    private const int Passes = 500;
    private const double PassLimit = 0.5;
    private const double SearchLimit = 100;

    private readonly List<Item> _list = [.. Enumerable.Range(0, Elements).Select(static number => new Item($"Item {number}"))];
    private readonly Dictionary<string, Item> _dictionary;
    private readonly bool _showsDictionary;

    private CollectionCosts(bool showsDictionary)
    {
        _showsDictionary = showsDictionary;
        // Names serve as keys, so they must differ, or this throws.
        _dictionary = _list.ToDictionary(static item => item.NameForInspector);
    }

    public static IEnumerable<Figure> Measure() => [.. Measure("a list", false), .. Measure("a dictionary", true)];

    public void Inspect()
    {
        if (_showsDictionary) "Items".DuvoLabel().Edit_Dictionary(_dictionary);
        else "Items".DuvoLabel().Edit_List(_list);
    }

    private static IEnumerable<Figure> Measure(string name, bool showsDictionary)
    {
        using var world = new World();
        var (window, page) = (new GameView.Window(2.5f), new CollectionCosts(showsDictionary));
        world.Canvas.AddChild(new GuiPage(() => window.Render(page, "Page")));
        // Lets the page be drawn before the clock starts, so its first passes do not raise the
        // mean.
        world.Run(2);
        yield return new($"a pass over {name} of 10,000: first section", TimeOf(() => world.Step(), Passes), "ms", PassLimit);

        // The taps find their targets by the text on the page, so these words must match the
        // inspector's labels, spelling included.
        world.TapGui("To Last element");
        world.Run(2);
        yield return new("  last section", TimeOf(() => world.Step(), Passes), "ms", PassLimit);

        world.TapGui("Serch Items");
        world.Type("item");
        world.Run(2);
        // Timed once, because the single tap is the work to be measured.
        yield return new("  searching to the last element", TimeOf(() => world.TapGui("To Last element"), 1), "ms", SearchLimit);
    }

    private static double TimeOf(Action work, int times)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < times; i++) work();
        // Gives the mean: 500 steps in 200 ms are 0.4 ms each, below PassLimit.
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / times;
    }

    private sealed class Item(string name) : IGotName
    {
        public string NameForInspector { get; set; } = name;
    }
}
