/*
 * Exercises the list editor: showing long lists in sections, entering elements, adding, editing in
 * rows, and coping with lists that change between passes. A test sets Page, acts through Tap, Type
 * or World, and reads the result from Lines, the list or the change counter. The position in a
 * list, the entered element and the field being typed in all outlive a pass, so elements are
 * removed or inserted in between to see whether they still fit. The small classes at the end each
 * stand for one way in which an element type can be created or drawn.
 */
using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector.Collections;

public sealed class ListEditorTests : InspectorTest
{
    private readonly List<City> _cities = [.. Enumerable.Range(0, 25).Select(number => new City { NameForInspector = $"City {number}" })];
    /// <summary>
    /// Not readonly, because one test replaces it with a new object of the same preference key to
    /// imitate a restart.
    /// </summary>
    private CollectionInspectorMeta _meta = new("Cities", playerPrefsIndex: "cities");
    private int _changes;

    /// <summary>
    /// Only rows whose name is an editable field begin with a bracket, so headers and footers are
    /// left out.
    /// </summary>
    private IEnumerable<string> Rows => Lines.Where(line => line.StartsWith("[City"));

    /// <summary>
    /// Ten rows are shown and neighbouring sections share one, so a step is 9: the starts are 0, 9
    /// and 18. The jump to the end shows a full section from 25 - 10 = 15; stepping back gives 6
    /// and then 0, since -3 is not allowed. The footer counts the elements after the section, such
    /// as 25 - 19 = 6.
    /// </summary>
    [Theory]
    [InlineData("", 0, 10, "+ 15")]
    [InlineData("To next elements of the list. ", 9, 19, "+ 6")]
    [InlineData("To next elements of the list. |To next elements of the list. ", 18, 25, "Is the last section of the list. ")]
    [InlineData("To Last element", 15, 25, "Is the last section of the list. ")]
    [InlineData("To Last element|To previous elements of the list. ", 6, 16, "+ 9")]
    [InlineData("To Last element|To previous elements of the list. |To previous elements of the list. ", 0, 10, "+ 15")]
    [InlineData("To Last element|To First element", 0, 10, "+ 15")]
    public void A_long_list_shows_one_section_at_a_time(string taps, int first, int end, string footer)
    {
        // Keeps the section at ten rows; otherwise its size would follow the number of elements.
        _meta.useOptimalShowRange = false;
        Page = () => _meta.Edit_List(_cities);
        Tap(taps.Split('|', StringSplitOptions.RemoveEmptyEntries));
        World.Step();
        Assert.Equal(Enumerable.Range(first, end - first).Select(number => $"[City {number}]  <Inspect element>"), Rows);
        Assert.Contains(footer, Lines.Last());
    }

    /// <summary>
    /// Up to ten elements fit on one page. From 15 to 21 the size lets two sections with one shared
    /// row cover the list exactly: 8 + 7 = 15 and 11 + 10 = 21.
    /// </summary>
    [Theory]
    [InlineData(9, 9)]
    [InlineData(10, 10)]
    [InlineData(15, 8)]
    [InlineData(17, 9)]
    [InlineData(19, 10)]
    [InlineData(21, 11)]
    [InlineData(30, 8)]
    [InlineData(31, 10)]
    public void The_number_of_rows_depends_on_the_number_of_elements(int count, int rows)
    {
        var numbers = Enumerable.Range(0, count).Select(number => $"No. {number}").ToList();
        Page = () => _meta.Edit_List(numbers);
        World.Step();
        Assert.Equal(rows, Lines.Count(line => line.StartsWith("No. ")));
    }

    [Fact]
    public void A_list_that_shrinks_shows_its_first_rows_again()
    {
        Page = () => Edit_List(_cities);
        // Moves the view to the end of 25 elements. With only 8 left, a start kept from before
        // could lie past the end and show no rows.
        Tap("To Last element");
        _cities.RemoveRange(8, 17);
        World.Step();
        Assert.Equal(8, Rows.Count());
    }

    [Fact]
    public void An_entered_element_is_still_entered_after_a_restart()
    {
        Page = () => _changes += _meta.Edit_List(_cities) ? 1 : 0;
        Tap("Inspect element");
        // A new object knows nothing of the tap, so the entered position has to come from the
        // preferences.
        _meta = new CollectionInspectorMeta("Cities", playerPrefsIndex: "cities");
        World.Step();
        Assert.Equal(["<Return to collection Cities->City 0 [25]>  Cities->City 0", "Size  [0]"], Lines);

        Type("0", "7");
        // One change is the entering and the other the typed 7.
        Assert.Equal((7, 2), (_cities[0].Size, _changes));
        // With its element gone the entered position is invalid; it falls back to -1 in the
        // preferences too, or the next start would read the old one.
        _cities.Clear();
        World.Step();
        Assert.Equal(-1, Preferences.GetInt("duvo/Col/cities"));

        // A stored number below -1 must not count as an entered element.
        Preferences.SetInt("duvo/Col/cities", -9);
        Assert.False(new CollectionInspectorMeta("Cities", playerPrefsIndex: "cities").IsAnyEntered);
    }

    [Fact]
    public void Only_a_page_that_keeps_the_entered_position_can_keep_an_element_entered()
    {
        // Index 7 does not exist in a list of three. It is set back to -1, and that correction is
        // reported as a change.
        var (inspected, names, others) = (7, new List<object> { "Ann", "Bob", "Cid" }, new List<object> { 1, 2, 3 });
        Page = () =>
        {
            "Others".DuvoLabel().Edit_List(others);
            if (Edit_List(names, ref inspected)) _changes++;
        };
        World.Step();
        Assert.Equal((-1, 1), (inspected, _changes));
        // The page passes no position for Others, so entering its element cannot last, and all six
        // rows are there again afterwards.
        Tap("2");
        World.Step();
        Assert.Equal((-1, 6), (inspected, Lines.Count(line => line.EndsWith("<Inspect element>"))));

        // Entering can also come from the page, which merely sets its own variable.
        inspected = 1;
        World.Step();
        Assert.Equal(["<Return to collection[3] of Object>", "[Bob]"], Lines.TakeLast(2));
        Type("Bob", "by");
        Tap("Return to collection[3] of Object");
        // A string cannot be altered in place, so the edited text has to be stored in the list's
        // slot.
        Assert.Equal((-1, "Bobby"), (inspected, names[1]));
    }

    [Fact]
    public void An_added_element_comes_into_sight_and_is_handed_to_the_page()
    {
        Page = () =>
        {
            _meta.Edit_List(_cities, out var added);
            // The editor hands over an element only in the pass that adds it. In other passes the
            // value is null and the assignment does nothing.
            added?.Size = 9;
        };
        Tap("Add New element to a list");
        Tap("Serch Cities");
        World.Type("Rome");
        // The searched word becomes the name of the new element, which therefore also matches the
        // open search and is visible.
        Tap("Add New element to a list Named Rome");
        World.Step();
        World.Step();
        Assert.Equal(["New City:9", "Rome:9"], _cities.Skip(25).Select(city => $"{city.NameForInspector}:{city.Size}"));
        Assert.Contains("[Rome]  <Inspect element>", Lines);
    }

    [Fact]
    public void What_a_list_offers_to_add_depends_on_its_elements()
    {
        // The element type decides: a number starts at its default, and a class that can be
        // constructed gets an object and a name. Uri has no parameterless constructor, so an empty
        // slot is added.
        Assert.Equal([0], Added<int>("Add New element to a list"));
        Assert.Equal("New City", Added<City>("Add New element to a list").Single().NameForInspector);
        Assert.Null(Added<Uri>("Add New element to a list").Single());
        Assert.Null(Added<GameObject>("Add New element to a list").Single());
        // The declared type is not what gets created here; a concrete class has to be picked
        // first. Bus is found as an implementation, Soup through the attribute on Dish, and Coin
        // through its tag.
        Assert.IsType<Bus>(Added<Vehicle>("Instantiate Class Options", "Create").Single());
        Assert.IsType<Soup>(Added<Dish>("Instantiate Class Options", "Create").Single());
        Assert.IsType<Coin>(Added<Money>("Instantiate Class Options", "Create").Single());
        // Lines still belongs to the page with the coin. One instance is the limit, so the offer
        // to create another is replaced by an explanation.
        Assert.DoesNotContain(Lines, line => line.Contains("<Create>"));
        Assert.Contains("Existing types are restricted to one instance per list", Lines);
    }

    [Fact]
    public void Many_classes_can_be_searched()
    {
        // The empty brackets are the search field that this many classes bring with them. "Sa"
        // fits Saw but not Rasp, where the letters come in the other order.
        Added<Tool>("Instantiate Class Options", "[]");
        World.Type("Sa");
        World.Step();
        Assert.Equal("Saw  <Create>", Assert.Single(Lines, line => line.Contains("<Create>")));
    }

    [Fact]
    public void Lists_of_values_have_fields_and_store_what_is_typed()
    {
        var (numbers, texts, members) = (new List<int> { 5 }, new List<string> { "a" }, new List<Size> { Size.Small });
        Page = () =>
        {
            if ("Numbers".DuvoLabel().Edit_List(numbers)) _changes++;
            if ("Texts".DuvoLabel().Edit_List(texts)) _changes++;
            Edit_List_Enum(members).Nl();
        };
        Type("5", "42");
        Type("a", "bc");
        // Each typed letter is stored and counted at once: two for 42 and two for bc.
        Assert.Equal((42, "bc", 4), (numbers[0], texts[0], _changes));

        // The added member makes the list Small, Small. The first becomes Large and is then
        // deleted, so the remaining Small is the untouched one.
        Tap("Add", "Add Size", ">Small [Show]", "Large", "Delete");
        Assert.Equal((2, ""), (texts.Count, texts[^1]));
        Assert.Equal([Size.Small], members);
    }

    [Fact]
    public void A_colour_stays_unfolded_while_its_channels_change()
    {
        var colours = new List<Color> { new(1, 0, 0), Color.White };
        Page = () => "Colours".DuvoLabel().Edit_List(colours);
        // Each tap sets a channel that reads 0 to one half. The first tap changes the colour, so
        // the unfolded state cannot depend on its value, or the second channel would be out of
        // reach.
        Tap(">Color [Show]", "(0)", "(0)");
        Assert.Equal((new Color(1, 0.5f, 0.5f), Color.White), (colours[0], colours[1]));
    }

    [Fact]
    public void Typing_goes_on_in_the_same_element_when_the_rows_move()
    {
        var (numbers, stock) = (new List<int> { 1, 2, 3 }, new Dictionary<string, string> { ["tea"] = "1 kg", ["rice"] = "2 kg" });
        Page = () =>
        {
            _meta.Edit_List(_cities);
            "Numbers".DuvoLabel().Edit_List(numbers);
            "Stock".DuvoLabel().Edit_Dictionary(stock);
        };
        // City 2 moves from index 2 to 1 and back to 2 while its name is being typed. Letters sent
        // to a fixed row would end up in a neighbour.
        Type("City 2", "Ro");
        _cities.RemoveAt(0);
        World.Type("m");
        _cities.Insert(0, new City { NameForInspector = "Oslo" });
        World.Step();
        World.Type("e");
        World.Press(Key.Enter);
        Assert.Equal(["Oslo", "City 1", "Rome", "City 3"], _cities.Take(4).Select(city => city.NameForInspector));

        // Numbers have no identity of their own, yet the typing has to follow the edited 5 from
        // index 1 to 2, where it becomes 50.
        Type("2", "5");
        numbers.Insert(0, 9);
        World.Step();
        World.Type("0");
        Assert.Equal([9, 1, 50, 3], numbers);

        // Removing tea moves rice up a row; the field has to stay with the key.
        Type("2 kg", "3");
        stock.Remove("tea");
        World.Type("0");
        Assert.Equal("30", stock["rice"]);
    }

    [Fact]
    public void A_row_shows_what_its_element_has_to_say()
    {
        // The first element throws while drawing its row. The exception is shown there, and the
        // rows after it must still appear.
        var things = new List<object?> { new Broken(), null, new City { NameForInspector = "Oslo" }, 12, new Poor() };
        Page = () => _meta.Edit_List(things);
        World.Step();
        Assert.StartsWith("<inspector/Warning>  [System.IO.IOException: no row", Lines.ElementAt(1));
        Assert.Equal(["is NUll", "[Oslo]  <Inspect element>", "12  <Inspect element>", "Poor  <has no money>"], Lines.Skip(2).Take(4));

        // A warning doubles as a button that enters its element, here the one at index 4.
        Tap("has no money");
        Assert.Equal(4, _meta.InspectedElement);
    }

    [Fact]
    public void A_page_may_take_its_own_object_out_of_the_list()
    {
        // The element removes itself while its own page is drawn. Writing it back to index 0
        // afterwards would overwrite City 1.
        _cities[0].Leave = () => _cities.RemoveAt(0);
        Page = () => _meta.Edit_List(_cities);
        Tap("Inspect element", "Leave");
        Assert.Equal(["City 1", "City 2"], _cities.Take(2).Select(city => city.NameForInspector));
    }

    /// <summary>
    /// Starts with an empty list and leaves its page in place, so a caller can still examine Lines
    /// after the last call.
    /// </summary>
    private List<T> Added<T>(params string[] taps)
    {
        var list = new List<T>();
        Page = () => Edit_List(list);
        Tap(taps);
        World.Step();
        return list;
    }

    private enum Size { Small, Large }

    private interface Vehicle;

    private sealed class Bus : Vehicle;

    /// <summary>
    /// Names the class to offer when an element is created, which is how Soup is found.
    /// </summary>
    [DerivedList(typeof(Soup))]
    private class Dish;

    private sealed class Soup : Dish;

    /// <summary>
    /// Has enough derived classes for the editor to offer a search among them.
    /// </summary>
    private abstract class Tool;

    private sealed class Axe : Tool;

    private sealed class Drill : Tool;

    private sealed class Hammer : Tool;

    private sealed class Rasp : Tool;

    private sealed class Saw : Tool;

    private sealed class Wrench : Tool;

    private abstract class Money : IGotClassTag
    {
        public string ClassTag => "";
    }

    [TaggedTypes.Tag("coin", allowMultiplePerList: false)]
    private sealed class Coin : Money;

    private sealed class City : IDUVO, IGotName
    {
        public int Size;

        public string NameForInspector { get; set; } = "";

        /// <summary>
        /// Null unless a test sets it, and then the page has no button for it.
        /// </summary>
        public Action? Leave { get; set; }

        public void Inspect()
        {
            "Size".DuvoLabel(90).Edit(ref Size).Nl();
            if (Leave is not null) "Leave".DuvoLabel().Click(Leave);
        }
    }

    private sealed class Broken : IDUVO_ListInspect
    {
        public void InspectInList(ref int edited, int index) => throw new IOException("no row");
    }

    private sealed class Poor : INeedAttention
    {
        public string NeedAttention() => "has no money";

        public override string ToString() => "Poor";
    }
}
