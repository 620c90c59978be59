using Ulv.Tools.Functional;

namespace Utilities.Tests.Collections;

public sealed class CollectionTests : WorldTest
{
    [Fact]
    public void Lists_are_read_and_grown_without_range_errors()
    {
        List<int> list = [1];
        Assert.Equal(9, list.TryGet(-1, 9));
        Assert.Equal(9, list.TryGet(1, 9));
        Assert.Equal(9, ((List<int>?)null).TryGet(0, 9));
        Assert.Equal(4, list.GetOrSet(3, 4));
        Assert.Equal(1, list.GetOrSet(0, 7));
        list.Move(0, 2);
        Assert.Equal([0, 0, 1, 4], list);
        list.SetMaximumLength(3);
        Assert.Equal([0, 1, 4], list.RemoveLast(5));
        Assert.Equal(0, list.TryTakeLast());

        int[] array = [1, 2, 3];
        array.Swap(1, 5);
        TwSharp.Remove(ref array, 1);
        Assert.Equal([1, 3], array);
    }

    [Fact]
    public void Elements_are_taken_swapped_and_made_where_they_are_missing()
    {
        List<int> list = [1, 2, 3];
        Assert.Equal((3, 1), (list.RemoveLast(), list.MoveFirstToLast()));
        list.Swap(0);
        Assert.Equal(0, list.GetOrCreate(3));
        Assert.Equal([1, 2, 0, 0], list);

        Item[]? items = null;
        TwSharp.ExpandBy(ref items, 1);
        TwSharp.AddAndInit(ref items, 2);
        Assert.Equal([true, false, false], items.Select(item => item is null));
        items[1].NameForInspector = items[2].NameForInspector = "twin";
        Assert.Equal([items[1], items[2]], items[1..].SelectByNames(["other", "twin"]));

        TwSharp.Resize(ref items, 2);
        Assert.Same(items.GetCopy()[1], items.TryGetLast());
        Assert.Equal(7, new Dictionary<string, int> { ["only"] = 7 }.GetRandom());
    }

    [Fact]
    public void An_action_runs_at_once_and_a_projection_when_it_is_read()
    {
        var seen = new List<int>();
        var projection = new[] { 1, 2 }.Map(number =>
        {
            seen.Add(number);
            return number;
        });
        Assert.Equal([F.Unit(), F.Unit()], new[] { 8, 9 }.ForEach(seen.Add));
        Assert.Equal((3, 3), (projection.Sum(), projection.Sum()));
        Assert.Equal([8, 9, 1, 2, 1, 2], seen);
    }

    [Fact]
    public void A_null_dictionary_is_reported_only_when_written_to()
    {
        Dictionary<string, int>? missing = null;
        Assert.Equal(0, missing.TryGet("a", 5));
        Assert.Equal(5, new Dictionary<string, int>().TryGet("a", 5));
        Assert.Equal(0, missing.GetOrSet(null, 5));
        Assert.Equal(["Dictionary of TKeyTValue IS NULL for key NULL (String)"], Errors);
    }

    [Fact]
    public void Random_picks_honour_weights_and_avoid_repeats()
    {
        int[] weights = [0, 1, 3];
        var counts = Enumerable.Range(0, 4000).CountBy(_ => weights.GetRandomByWeight(weight => weight)).ToDictionary();
        Assert.False(counts.ContainsKey(0));
        Assert.InRange(counts[1], 900, 1100);

        var previous = -1;
        var picks = Enumerable.Range(0, 100).Select(_ => weights.GetRandom(ref previous)).ToList();
        Assert.DoesNotContain(picks.Zip(picks.Skip(1)), pair => pair.First == pair.Second);
    }

    [Fact]
    public void New_elements_get_free_names_and_indexes()
    {
        List<Item> items = [new() { NameForInspector = "A", IndexForInspector = 4 }, new() { NameForInspector = "A1" }];
        items.AddWithUniqueNameAndIndex("A");
        items.AddWithUniqueNameAndIndex(new Item { NameForInspector = "own" }, "A");
        items.AddWithUniqueNameAndIndex();
        Assert.Equal(["A2 5", "own 6", "New Item 7"], items[2..].Select(item => $"{item.NameForInspector} {item.IndexForInspector}"));
    }

    [Fact]
    public void Sparse_trees_agree_with_a_dictionary_under_random_use()
    {
        var objects = new Countless<string>();
        var numbers = new CountlessInt();
        var flags = new CountlessBool();
        var model = new SortedDictionary<int, int>();
        for (var i = 0; i < 5000; i++)
        {
            var index = Rng.Range(0, 64) << Rng.Range(0, 5) * 6;
            var value = Rng.Range(0, 2) * i;
            objects[index] = value == 0 ? null : $"{value}";
            numbers[index] = value;
            flags[index] = value != 0;
            if (value == 0) model.Remove(index);
            else model[index] = value;
        }

        numbers.GetItAll(out var indexes, out var values);
        Assert.Equal(model, indexes.Zip(values, KeyValuePair.Create));
        Assert.Equal(model.Values.Select(value => $"{value}"), objects.GetAllObjs(out _));
        Assert.Equal(model.Keys, flags.GetItAll());

        indexes.ForEach(index => numbers[index] = 0);
        Assert.Equal(0, numbers.GetCount());
        Assert.Equal(0, numbers.Depth);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(CountlessBase.IndexLimit)]
    [InlineData(int.MaxValue)]
    public void An_index_out_of_range_is_refused_and_the_tree_stays_whole(int index)
    {
        const int LastIndex = CountlessBase.IndexLimit - 1;
        var numbers = new CountlessInt { [7] = 1, [LastIndex] = 2 };
        var flags = new CountlessBool { [31] = true };
        numbers[index] = 5;
        flags[index] = true;

        Assert.Equal(2, Errors.Count);
        Assert.Equal(0, numbers[index]);
        Assert.False(flags[index]);
        Assert.Equal(1, numbers[7]);
        Assert.Equal(2, numbers[LastIndex]);
        Assert.Equal(2, numbers.GetCount());
        Assert.Equal([31], flags.GetItAll());
    }

    [Fact]
    public void A_tree_is_stored_as_tagged_text()
    {
        const string Text = "inds|13|e|1|3|e|2|10||vals|12|e|1|5|e|1|7||last|1|0|";
        var tree = new CountlessInt { [500] = 1 };
        tree.Decode(new CfgData(Text));
        Assert.Equal([5, 7, 0], [tree[3], tree[10], tree[500]]);
        Assert.Equal(Text, tree.Encode().ToString());
    }

    [Fact]
    public void Flags_are_stored_as_tagged_text_and_sums_of_zero_stay()
    {
        var flags = new CountlessBool { [5] = true, [0] = true };
        Assert.Equal((1, false, true), (flags.GetCount(), flags.Toggle(5), flags.Toggle(256)));
        const string Text = "inds|14|e|1|0|e|3|256||last|1|0|";
        Assert.Equal(Text, flags.Encode().ToString());
        flags[7] = true;
        flags.Decode(new CfgData(Text));
        Assert.Equal([0, 256], flags.GetItAll());

        var sums = new CountlessInt { [20] = 4 };
        sums.Add(3, 5);
        sums.Add(3, -5);
        var seen = new List<(int Index, int Sum)>();
        foreach (var sum in sums) seen.Add((sums.CurrentEnumerationIndex, sum));
        Assert.Equal([(3, 0), (20, 4)], seen);
    }

    private sealed class Item : IGotName, IGotIndex
    {
        public string NameForInspector { get; set; } = "";

        public int IndexForInspector { get; set; }
    }
}
