/*
 * Checks the dictionary editor: renaming keys, deleting and adding entries, matching names with
 * keys, and entering a value's page. The tests type into or tap what is drawn and then compare the
 * dictionary, the drawn Lines and the number of changes reported to the page. Between two passes
 * the editor has to remember a half-typed key, a deletion awaiting its confirmation and an error
 * message. Many checks make sure that such a memory stays with the right entry and ends when it no
 * longer applies.
 */
using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector.Collections;

public sealed class DictionaryEditorTests : InspectorTest
{
    private readonly Dictionary<string, int> _prices = new() { ["Bread"] = 3, ["Milk"] = 2, ["Coffee"] = 9 };
    /// <summary>
    /// Counts the passes in which an editor returned true, so it also exposes changes reported too
    /// often or for no reason.
    /// </summary>
    private int _changes;

    /// <summary>
    /// Lists the entries in the order of enumeration, so a renamed entry that lost its place would
    /// show up.
    /// </summary>
    private string Prices => string.Join(' ', _prices.Select(pair => $"{pair.Key}:{pair.Value}"));

    [Fact]
    public void A_key_can_be_changed_but_not_to_one_that_another_entry_has()
    {
        Page = () => _changes += "Prices".DuvoLabel().Edit_Dictionary(_prices) ? 1 : 0;
        // The new key takes effect with Enter, so three typed letters make one change. Tea stands
        // where Milk stood and keeps its value 2.
        Type("Milk", "Tea");
        World.Press(Key.Enter);
        Assert.Equal(("Bread:3 Tea:2 Coffee:9", 1), (Prices, _changes));

        // Taking over an existing key would lose an entry. The rename is refused, nothing is
        // counted, and the message remains until a rename succeeds.
        Type("Coffee", "Tea");
        World.Press(Key.Enter);
        World.Step();
        Assert.Equal(("Bread:3 Tea:2 Coffee:9", 1), (Prices, _changes));
        Assert.Equal("Key Tea already exists", Lines.Last());

        Type("Bread", "Rolls");
        World.Press(Key.Enter);
        World.Step();
        Assert.DoesNotContain("Key Tea already exists", Lines);

        // Typing a key for a future entry leaves the dictionary as it is, so the count stays at 2.
        Type("New int32", "Cake");
        Assert.Equal(2, _changes);
    }

    [Fact]
    public void A_deletion_that_waits_for_its_yes_belongs_to_one_entry_of_one_dictionary()
    {
        var others = new Dictionary<string, int>(_prices);
        Page = () =>
        {
            _changes += "Prices".DuvoLabel().Edit_Dictionary(_prices) ? 1 : 0;
            "Others".DuvoLabel().Edit_Dictionary(others);
        };
        // Both dictionaries have the same keys and values, yet only one may ask for confirmation.
        Tap("Delete");
        World.Step();
        Assert.Single(Lines, line => line.Contains("<YES>"));
        // Milk moves up into the first row. The question must vanish with Bread; if it were tied
        // to the row, the next YES would delete the wrong entry.
        _prices.Remove("Bread");
        World.Step();
        Assert.DoesNotContain(Lines, line => line.Contains("<YES>"));

        Tap("Delete", "YES");
        Assert.Equal(("Coffee:9", 3), (Prices, others.Count));
    }

    [Fact]
    public void An_entry_is_added_under_a_free_key()
    {
        var (floors, offers) = (new Dictionary<int, string> { [0] = "a", [1] = "b", [2] = "c" }, new Dictionary<string, Offer>());
        // This page leaves behind a key made for Gift. On the next page Refresh replaces it with
        // one named after Offer, and the two additions use Offer 0 and Offer 1.
        Page = () => new Dictionary<string, Offer>().AddDictionaryPairOptions("Gift");
        World.Step();
        Page = () =>
        {
            offers.AddDictionaryPairOptions("Offer");
            if (floors.AddDictionaryPairOptions()) _changes++;
        };
        Tap("Refresh", "Add new Value", "Add new Value");
        World.Step();
        Assert.Equal(["Key  [Offer 2]  <Add new Value>", "Key  [0]  <Find Free index>  Key 0 already exists"], Lines);
        Assert.Equal(["Offer 0", "Offer 1"], offers.Values.Select(offer => offer.NameForInspector));

        Type("Offer 2", "Offer 1");
        Tap("Find Free index");
        World.Step();
        Assert.Equal(["Key  [Offer 1]  <Refresh>", "Key Offer 1 already exists", "Key  [3]  <Add new Value>"], Lines);
        // The change comes from the floors: finding the free key 3 is reported although no entry
        // has been added yet.
        Assert.Equal(1, _changes);
    }

    [Fact]
    public void A_row_shows_a_name_only_where_it_says_more_than_the_key()
    {
        // A name equal to the key is left out, and a leading "7:" that repeats the key is cut off.
        // "15: swim" merely contains a 5, so it is shown whole.
        var plans = new Dictionary<string, Plan> { ["dig"] = new("dig"), ["7"] = new("7: climb"), ["5"] = new("15: swim") };
        Page = () => "Plans".DuvoLabel().Edit_Dictionary(plans);
        World.Step();
        Assert.Equal(
        [
            "<Delete>  [dig]  <Inspect element>", "<Delete>  [7]  climb  <Inspect element>", "<Delete>  [5]  15: swim  <Inspect element>",
        ], Lines.Skip(1).Take(3));
    }

    [Fact]
    public void The_name_of_a_value_and_its_key_can_be_made_the_same()
    {
        // The third name, a, is already the key of the first entry, and the fourth is empty, so
        // neither can become a key. "Key<-" turns the first key into b; that row then matches, and
        // "->Name" acts on the second one, naming it c.
        var offers = new Dictionary<string, Offer> { ["a"] = new("b"), ["c"] = new("d"), ["e"] = new("a"), ["f"] = new("") };
        Page = () => "Offers".DuvoLabel().Edit_Dictionary(offers);
        World.Step();
        Assert.Equal(["Name exists as Key", "NULL NAME"], Lines.Skip(3).Take(2).Select(line => line.Split("  ")[1]));
        Tap("Key<-");
        World.Step();
        Tap("->Name");
        Assert.Equal("b:b c:c e:a f:", string.Join(' ', offers.Select(pair => $"{pair.Key}:{pair.Value.NameForInspector}")));
    }

    /// <summary>
    /// With three entries the last index is 2, so 10 is brought down to it. A value below -1
    /// becomes -1, which enters nothing and shows the rows.
    /// </summary>
    [Theory]
    [InlineData(10, 2)]
    [InlineData(-7, -1)]
    public void An_entered_entry_beyond_the_end_is_the_last_one(int inspected, int corrected)
    {
        Page = () => "Prices".DuvoLabel().Edit_Dictionary(_prices, ref inspected);
        World.Step();
        Assert.Equal(corrected, inspected);
        Assert.Equal(corrected < 0, Lines.Any(line => line.Contains("[Bread]")));
    }

    [Fact]
    public void Values_can_be_fields()
    {
        var meta = new CollectionInspectorMeta("Texts");
        var texts = new Dictionary<string, string> { ["one"] = "eins", ["two"] = "zwei" };
        Page = () => _changes += meta.Edit_Dictionary(texts) ? 1 : 0;
        Type("eins", "uno");
        // Unlike a key, a value is stored with each letter, hence three changes for "uno".
        Assert.Equal(("uno", 3), (texts["one"], _changes));
        Tap("Enter zwei");
        World.Step();
        Assert.Equal(["<Return to collection [2]>  Texts->two:zwei", "<Exit Texts>", "[zwei]"], Lines);
        Tap("Exit Texts");
        World.Step();
        // In this form one tap deletes the first row without a question.
        Tap("<inspector/Delete>");
        Assert.Equal("two", Assert.Single(texts).Key);
    }

    [Fact]
    public void A_list_on_the_page_of_an_entered_value_has_a_way_back_of_its_own()
    {
        // The dictionary's entry and the list on its page are both entered from the start. The tap
        // must close only the inner one, so Ann's row appears while the team's page stays open.
        var meta = new CollectionInspectorMeta("Teams") { InspectedElement = 0 };
        var teams = new Dictionary<int, Team> { [1] = new() };
        Page = () => meta.Edit_Dictionary(teams, static team => team);
        Tap("Return to collection[1] of String");
        World.Step();
        Assert.Equal("Ann  <Inspect element>", Lines.Last());
    }

    [Fact]
    public void Fields_of_a_dictionary_may_have_labels_of_their_own()
    {
        var floors = new Dictionary<int, string> { [7] = "Shop", [8] = "Office", [9] = "Attic" };
        // Labels are assigned by position, not by key. With two labels for three entries, the last
        // row is drawn without one.
        Page = () => "Floors".DuvoLabel().Edit_Dictionary(floors, ["Ground", "First"]);
        World.Step();
        Assert.Equal(["Ground  [Shop]", "First  [Office]", "[Attic]"], Lines.Skip(1));
    }

    private sealed class Team : IDUVO
    {
        private readonly List<string> _members = ["Ann"];
        /// <summary>
        /// Starting at 0 means that the first member is already entered.
        /// </summary>
        private int _entered;

        public void Inspect() => Edit_List(_members, ref _entered);
    }

    private sealed record Plan(string Id);

    private sealed class Offer(string name) : IGotName
    {
        /// <summary>
        /// Lets the editor create a value for a new key; the offer then gets the key as its name.
        /// </summary>
        public Offer() : this("") { }

        public string NameForInspector { get; set; } = name;
    }
}
