/*
 * Runs the list, array and dictionary editors through their different entry points and checks that
 * each one shows, adds, opens and stores elements. Tests assign Page, act on it through Tap or
 * Type, and compare the drawn Lines or the collection itself. Several cases use the same
 * collections and the same entered index, so their order matters. The remaining tests cover the
 * helpers beneath the editors: the tagged text of a collection's state, lookup by name or place,
 * and counting.
 */
using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector.Collections;

/// <summary>The editors that differ only in what a page passes to them.</summary>
public sealed class CollectionFormTests : InspectorTest
{
    private readonly List<Ship?> _ships = [new("Dove")];

    [Fact]
    public void Every_editor_shows_adds_and_opens_elements()
    {
        // The value -1 means that no element is entered. The array and tool cases share this
        // variable, so the array has to be left again before the tools are drawn.
        var (inspected, sections, types) = (-1, new EnterExitContext(), TaggedTypes<Tool>.DerrivedList!);
        var prices = new Dictionary<string, int> { ["Tea"] = 3 };
        var slots = new Dictionary<int, Ship?> { [7] = null };
        var tools = new List<Tool>();
        // The cases build on each other. The first enters the array's element and the second
        // leaves it; the third adds an empty ship, which makes the label of the fourth "Ships
        // [2]"; the tool created in the seventh is opened in the eighth. A bar separates taps made
        // one after the other.
        long[]? scores = [12];
        (string Taps, string LastLine, Action Page)[] cases =
        [
            ("Inspect element", "Nothing to inspect inside 12", () => Edit_Array(ref scores, ref inspected)),
            ("Return to Int64 array", "12  <Inspect element>", () => Edit_Array(ref scores, ref inspected)),
            ("Add New element to a list", "1: NULL Ship", () => Edit_List_UObj(_ships)),
            ("Ships [2]", "1: NULL Ship", () =>
            {
                using var context = sections.StartContext();
                "Ships".DuvoLabel().Enter_List_UObj(_ships);
            }),
            ("Add new Value", "Key  [New int32 2]  <Add new Value>", () => Edit_Dictionary(prices)),
            ("Serch Slots", "<Delete>  [7]  0: NULL Ship", () => "Slots".DuvoLabel().Edit_Dictionary(slots)),
            ("Instantiate Class Options|Create", "saw  <Create>",
                () => "Tools".DuvoLabel().Edit_List(tools, ref inspected, types, out _)),
            ("Saw", "Nothing to inspect inside Saw", () => "Tools".DuvoLabel().Edit_List(tools, ref inspected, types, out _)),
        ];
        foreach (var (taps, line, page) in cases)
        {
            Page = page;
            Tap(taps.Split('|'));
            World.Step();
            Assert.Equal(line, Lines.Last());
        }
    }

    [Fact]
    public void Every_row_stores_what_the_user_changes()
    {
        var weight = new Weight { Grams = 5 };
        // The struct sits in a box, so the edited copy has to be put back into it; otherwise the
        // cast below would still read 6.
        object boxed = new Weight { Grams = 6 };
        var notes = new List<string> { "milk" };
        // Four bytes in a tuple are edited as a colour. Tapping the channel that reads 0 sets it
        // near the middle of its range, about 127 of 255, and the check leaves room for the exact
        // position.
        var flags = new List<(byte Red, byte, byte, byte)> { (0, 255, 255, 255) };
        var words = new Dictionary<string, string> { ["one"] = "eins" };
        Page = () =>
        {
            Inspect_AsInList_Value(ref weight);
            boxed.Try_Inspect_AsInList();
            Edit_List_UObj(notes, lambda_string);
            "Words".DuvoLabel().Edit_Dictionary(words);
            Edit_List_UObj(_ships);
            "Flags".DuvoLabel().Edit_List(flags);
        };
        Type("5", "8");
        Type("6", "9");
        Type("milk", "tea");
        Type("eins", "uno");
        Type("Dove", "Gull");
        Tap(">Color [Show]", "(0)");
        Assert.Equal((8, 9, "tea"), (weight.Grams, ((Weight)boxed).Grams, notes[0]));
        Assert.Equal(("uno", "Gull"), (words["one"], _ships[0]!.NameForInspector));
        Assert.InRange(flags[0].Red, 100, 155);
    }

    [Fact]
    public void Only_the_list_that_got_an_element_shows_its_end()
    {
        // Adding a tool moves the view of that list to its end. The 40 numbers must stay at their
        // start, so 100 has to remain visible.
        var (tools, numbers) = (new List<Tool>(), Enumerable.Range(100, 40).ToList());
        Page = () =>
        {
            Edit_List(tools);
            Edit_List(numbers);
        };
        Tap("Instantiate Class Options", "Create");
        World.Step();
        Assert.Contains("100  <Inspect element>", Lines);
    }

    [Fact]
    public void An_array_can_be_searched()
    {
        // The letter o occurs in Oslo and Rome but not in Bergen. Searching and organizing exclude
        // each other: while one is open, the button of the other is not drawn.
        string[]? towns = ["Oslo", "Rome", "Bergen"];
        Page = () => "Towns".DuvoLabel().Edit_Array(ref towns);
        Tap("Serch Towns");
        World.Type("o");
        World.Step();
        Assert.Equal(["Oslo  <Inspect element>", "Rome  <Inspect element>"], Lines.TakeLast(2));
        Assert.DoesNotContain(Lines, line => line.Contains("Organize"));
        Tap("Hide Serch Towns", "Organize collection elements");
        World.Step();
        Assert.DoesNotContain(Lines, line => line.Contains("Serch"));
    }

    [Fact]
    public void The_entered_element_is_part_of_the_tagged_text()
    {
        // A fresh collection has nothing entered, and decoding its text leaves the 2 of the copy
        // untouched. An entered 4 is written out and replaces it.
        var (meta, copy) = (new CollectionInspectorMeta("Towns"), new CollectionInspectorMeta("Towns") { InspectedElement = 2 });
        copy.Decode(meta.Encode().CfgData);
        Assert.Equal(2, copy.InspectedElement);

        meta.InspectedElement = 4;
        copy.Decode(meta.Encode().CfgData);
        Assert.Equal(4, copy.InspectedElement);
    }

    [Fact]
    public void Elements_are_found_by_name_and_place_and_counted()
    {
        var prices = new Dictionary<string, int> { ["Tea"] = 3 };
        // Only index 0 exists. The indices -1 and 1 and the null dictionary return the fallback 9
        // instead of throwing.
        Assert.Equal([9, 3, 9, 9], new[] { -1, 0, 1 }.Select(index => prices.TryGetElementByIndex(index, 9))
            .Append(((Dictionary<string, int>?)null).TryGetElementByIndex(0, 9)));
        Assert.Equal((_ships[0], null), (_ships.GetByIGotName("Dove"), _ships.GetByIGotName("Gull")));
        // The elements' own counts are added up and null adds nothing: 2 + 0 + 5 = 7.
        Assert.Equal(7, new List<Crate?> { new(2), null, new(5) }.CountForInspector());
    }

    /// <summary>
    /// Being a Component, a ship is added to a list as an empty slot, not as a new object.
    /// </summary>
    private sealed class Ship(string name) : Component, IGotName
    {
        public string NameForInspector { get; set; } = name;
    }

    private abstract class Tool : IGotClassTag
    {
        public string ClassTag => "";
    }

    /// <summary>
    /// The offer to create this class shows its tag, "saw", whereas the created element's row shows
    /// "Saw".
    /// </summary>
    [TaggedTypes.Tag("saw")]
    private sealed class Saw : Tool;

    private sealed record Crate(int Count) : IGotCount
    {
        public int GetCount() => Count;
    }

    /// <summary>
    /// As a struct it is copied on assignment, so an edit lasts only if the editor works on the
    /// caller's variable or stores the copy back.
    /// </summary>
    private struct Weight : IDUVO_ListInspect
    {
        public int Grams;

        public void InspectInList(ref int edited, int index) => "Grams".DuvoLabel(60).Edit(ref Grams);
    }
}
