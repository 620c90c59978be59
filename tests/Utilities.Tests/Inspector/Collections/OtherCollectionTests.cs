using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector.Collections;

public sealed class OtherCollectionTests : InspectorTest
{
    [Fact]
    public void An_array_is_replaced_by_a_longer_or_shorter_one_and_remains_organised()
    {
        int[]? scores = null;
        Page = () => "Scores".DuvoLabel().Edit_Array(ref scores);
        Tap("Init Array", "Add New element to a list", "Add New element to a list");
        var old = scores;
        Tap("Organize collection elements", "Add New element to a list", "Remove element from this collection");
        World.Step();
        Assert.Equal((2, 2), (old!.Length, scores!.Length));
        Assert.Contains("<Add New element to a list>  <Finish moving>", Lines);
    }

    [Fact]
    public void An_element_of_a_set_can_be_entered_edited_and_left()
    {
        var (tags, inspected) = (new HashSet<string> { "new", "cheap" }, 5);
        Page = () => Edit_HashSet(tags, ref inspected, out _);
        Tap("cheap");
        Type("cheap", "er");
        Assert.Equal(["new", "cheaper"], tags);
        Assert.Equal(1, inspected);
        Tap("Return to collection[2] of String");
        Assert.Equal(-1, inspected);
    }

    [Theory]
    [InlineData(-1, "Items is NULL", "Items is NULL")]
    [InlineData(0, "NO Items", "NO Items")]
    [InlineData(1, "Items: Bob", "Items [1]")]
    [InlineData(3, "Items [3]", "Items [3]")]
    public void A_label_tells_how_many_elements_there_are(int count, string closed, string entered)
    {
        var items = count < 0 ? null : Enumerable.Repeat("Bob", count).ToList();
        Assert.Equal((closed, entered), ("Items".AddCount(items), "Items".AddCount(items, entered: true)));
        Assert.Equal("Items one Null Element", "Items".AddCount(new object?[1]));
    }

    [Fact]
    public void A_closed_section_opens_on_its_only_or_remembered_element()
    {
        var (sections, meta, mayor, changes) = (new EnterExitContext(), new CollectionInspectorMeta("Streets"), -1, 0);
        List<object> streets = ["Main Street", "Park Lane"];
        List<Mayor>? mayors = [new Mayor()];
        Page = () =>
        {
            var tracker = ChangeTrackStart();
            using (sections.StartContext())
            {
                meta.Enter_List(streets).Nl();
                "Mayors".DuvoLabel().Enter_List(mayors, ref mayor).Nl();
                "Buses".DuvoLabel().Enter_Dictionary(new Dictionary<string, int> { ["12"] = 4 }).Nl();
                "Ships".DuvoLabel().Enter_List((List<int>?)null).Nl();
            }

            if (tracker) changes++;
        };
        World.Step();
        string[] closed =
        [
            "<Streets [2]>  Streets [2]", "<Mayors: Ann>  Mayors: Ann  < is tired on 0:AnnAnn>", "<Buses: 12:4>  Buses: 12:4  <->4>",
            "List of Int32 is null",
        ];
        Assert.Equal(closed, Lines);

        meta.InspectedElement = 1;
        Tap("->Park Lane");
        World.Step();
        Assert.Equal(("[Park Lane]", 0), (Lines.Last(), changes));
        Tap("Exit L Streets [2]");
        Assert.Equal(-1, meta.InspectedElement);
        Tap(" is tired on 0:AnnAnn");
        Assert.Equal(0, mayor);
        Tap("Exit L Mayors [1]", "Mayors: Ann");
        Assert.Equal(-1, mayor);

        mayors = null;
        World.Run(0.1);
        Assert.Equal(4, Lines.Count());
    }

    [Fact]
    public void Missing_collections_and_metas_are_told_of()
    {
        Page = () =>
        {
            ((CollectionInspectorMeta?)null).Edit_List(new List<int>());
            "List".DuvoLabel().Edit_List((List<object>?)null).Nl();
            Edit_Dictionary((Dictionary<string, Mayor>?)null).Nl();
            Edit_HashSet((HashSet<int>?)null, ref World.Local<Entered>().Position, out _).Nl();
        };
        World.Run(0.1);
        Assert.Empty(Errors);
        Assert.Contains("List MEta is Null", Lines);
        Assert.Contains("List  List of Object is null", Lines);
        Assert.Contains("NULL Mayor Dictionary", Lines);
        Assert.Contains("List of Int32 is null", Lines);
    }

    [Fact]
    public void Copied_values_are_pasted_into_elements_of_the_same_type()
    {
        var meta = new CollectionInspectorMeta("Things", showCopyPasteOptions: true);
        var (boxes, texts) = (new List<Box> { new() { Size = 3 }, new() }, new List<string> { "a", "b" });
        Page = () =>
        {
            meta.Edit_List(boxes);
            meta.Edit_List(texts);
        };
        Tap("Copy", "Paste Box 3");
        boxes[0].Size = 5;
        Tap("Copy");
        boxes[1].Size = 0;
        World.Step();
        Assert.Contains("Copy Paste: Box 5  <Clear>", Lines);
        Tap("Clear");
        World.Step();
        Assert.DoesNotContain(Lines, line => line.Contains("Paste"));
    }

    [Fact]
    public void Structs_are_stored_when_their_rows_change_them_or_a_copy_is_pasted()
    {
        var meta = new CollectionInspectorMeta("Things", showCopyPasteOptions: true);
        List<Point> points = [new() { X = 3 }];
        List<Port> ports = [new("Oslo")];
        List<DayOfWeek> days = [DayOfWeek.Friday];
        Page = () =>
        {
            Edit_List(points);
            Edit_List(ports);
            meta.Edit_List(days);
        };
        Type("3", "5");
        Type("Oslo", "Bergen");
        World.Press(Key.Enter);
        Tap("Copy");
        days[0] = DayOfWeek.Monday;
        Tap("Paste Friday");
        Assert.Equal((5, "Bergen", DayOfWeek.Friday), (points[0].X, ports[0].NameForInspector, days[0]));
    }

    private struct Point : IDUVO_ListInspect
    {
        public int X;

        public void InspectInList(ref int edited, int index) => Edit(ref X);
    }

    private record struct Port(string NameForInspector) : IGotName;

    private sealed class Entered
    {
        public int Position = 3;
    }

    [Serializable]
    private sealed class Box
    {
        public int Size;

        public override string ToString() => $"Box {Size}";
    }

    private sealed class Mayor : IGotReadOnlyName, INeedAttention
    {
        public string GetReadOnlyName() => "Ann";

        public string NeedAttention() => "is tired";
    }
}
