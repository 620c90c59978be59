/*
 * Covers the search of the collection editors, both through the user interface and by calling the
 * matching functions directly. A search is opened with a tap on "Serch" and the collection's
 * label, the words are typed, and the rows left in Lines show what matched. Every word has to be
 * found, but each may be found in a different place: the name, a keyword, a nested collection or a
 * warning. The Spell class offers all these places and counts how often its keywords are
 * requested.
 */
using System.Collections;
using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector.Collections;

public sealed class CollectionSearchTests : InspectorTest
{
    /// <summary>
    /// In the fourth case fire is in the name, ice is a keyword, bolt lies in a nested array and
    /// wet is the warning, so dots and repeated spaces must both separate words. "^fire" fails
    /// because Campfire begins with camp, and "(" is an invalid pattern that matches nothing.
    /// </summary>
    [Theory]
    [InlineData("FIRE", true)]
    [InlineData("^camp", true)]
    [InlineData("^fire", false)]
    [InlineData("fire.ice  bolt wet", true)]
    [InlineData("fire snow", false)]
    [InlineData("( fire", false)]
    [InlineData("42", true)]
    public void Words_may_be_found_anywhere_in_an_element(string words, bool isFound)
    {
        var spells = new List<Spell> { new("Campfire", "ice", null, new object?[] { "bolt", 42 }), new("Wind") };
        Page = () => "Spells".DuvoLabel().Edit_List(spells);
        Tap("Serch Spells");
        World.Type(words);
        World.Step();
        Assert.Equal(isFound, Lines.Any(line => line.StartsWith("Campfire")));
        Assert.DoesNotContain(Lines, line => line.StartsWith("Wind"));
        // The invalid pattern is reported once, not again for each letter or frame.
        Assert.Equal(words.Contains('(') ? 1 : 0, Errors.Count);
    }

    /// <summary>
    /// The text of a record contains "Price =" and the type name of its list, so searching ToString
    /// would wrongly find price and list. The values Camping, 12 and "dry wood" have to be read one
    /// by one.
    /// </summary>
    [Theory]
    [InlineData("price", false)]
    [InlineData("list", false)]
    [InlineData("camp 12", true)]
    [InlineData("dry", true)]
    public void Of_a_record_the_values_are_searched_and_not_the_names_of_its_properties(string words, bool isFound)
    {
        var kit = new Kit("Camping", 12, ["dry wood"]);
        Assert.Equal(isFound, words.Split(' ').All(word => Try_SearchMatch_Obj(kit, word)));
        Assert.Equal(isFound, Try_SearchMatch_Obj(new Spell("Fire", new List<Kit> { kit }), words.Split(' ')[0]));
    }

    [Fact]
    public void Keywords_that_contain_themselves_come_to_an_end()
    {
        var keywords = new List<object>();
        var spell = new Spell("Circle", keywords);
        // The spell and the list contain each other, and the list contains itself. The word last
        // stands behind these loops, so the search must get past them and not merely stop.
        keywords.AddRange([spell, keywords, new Spell("Other", spell), "last"]);
        Assert.True(Try_SearchMatch_Obj(spell, "last"));
        Assert.False(Try_SearchMatch_Obj(spell, "missing"));
        Assert.True(SearchMatch_ObjectList(new[] { null, spell }, "circle"));
    }

    [Fact]
    public void Each_element_is_checked_once_until_the_list_changes()
    {
        var spells = Enumerable.Range(0, 30).Select(number => new Spell(number is 4 or 17 or 29 ? "Fire" : "Ice")).ToList();
        Page = () => "Spells".DuvoLabel().Edit_List(spells);
        Tap("Serch Spells");
        World.Type("fire");
        World.Run(0.1);
        // Three names match and need no look at the keywords. The other 27 spells are asked once,
        // however many frames are drawn in the 0.1 seconds.
        Assert.Equal(27, spells.Sum(spell => spell.Checks));
        Assert.Equal(3, Lines.Count(line => line.StartsWith("Fire")));

        // Positions 10 to 29 go, and with them the matches at 17 and 29. Results remembered by
        // position would be stale, so the search starts over and finds only the one at 4.
        spells.RemoveRange(10, 20);
        World.Run(0.1);
        Assert.Equal(1, Lines.Count(line => line.StartsWith("Fire")));
        World.Press(Key.Up);
        World.Step();
        Assert.Equal(10, Lines.Count(line => line.Contains("<Inspect element>")));
    }

    [Fact]
    public void A_search_can_go_on_in_another_collection()
    {
        List<Spell> left = [new("Fire"), new("Ice")];
        List<Spell> right = [new("Wind"), new("Campfire")];
        Page = () =>
        {
            "Left".DuvoLabel().Edit_List(left);
            "Right".DuvoLabel().Edit_List(right);
        };
        Tap("Serch Left");
        World.Type("fire");
        Tap("Serch Right");
        World.Step();
        // The text typed for Left carries over to Right. Left shows both of its rows again, while
        // Right is reduced to Campfire.
        var rows = Lines.Where(line => line.EndsWith("<Inspect element>"));
        Assert.Equal(["Fire", "Ice", "Campfire"], rows.Select(row => row.Split(' ')[0]));
    }

    [Fact]
    public void A_search_stays_open_while_the_page_makes_a_new_collection_in_every_pass()
    {
        var (list, dictionary) = (new CollectionInspectorMeta("List"), new CollectionInspectorMeta("Dictionary"));
        Page = () =>
        {
            // The collections are new objects in each pass, so the search can be tied only to the
            // two meta objects. Each keeps its own words, and both stay filtered at the same time.
            list.Edit_List([new Spell("Fire"), new Spell("Ice")]);
            dictionary.Edit_Dictionary(new Dictionary<int, Spell> { [1] = new("Wind"), [2] = new("Rain") });
        };
        Tap("Serch List");
        World.Type("fire");
        Tap("Serch Dictionary");
        World.Type("rain");
        World.Step();
        Assert.Equal(["Fire", "Rain"], Lines.Where(line => line.EndsWith("<Inspect element>")).Select(line => line.Split("  ")[^2]));
    }

    [Fact]
    public void Warnings_can_be_searched_for_in_lists_and_dictionaries()
    {
        // Entry 11 alone has a warning to show. With the filter on, typing 10 leaves no row: Spell
        // 10 matches by name but has no warning, and both conditions must hold.
        var spells = Enumerable.Range(0, 12).ToDictionary(number => number, number => new Spell($"Spell {number}") { Warning = "" });
        spells[11] = new Spell("Spell 11") { Warning = "wet" };
        Page = () => "Spells".DuvoLabel().Edit_Dictionary(spells);
        Tap("Serch Spells", "Toggle On/Off");
        World.Step();
        Assert.Equal("<Delete>  [11]  Spell 11  <wet>", Lines.Last());
        Tap("_duvoSearchField");
        World.Type("10");
        World.Step();
        Assert.DoesNotContain(Lines, line => line.Contains("<Delete>"));
    }

    private sealed record Kit(string Name, int Price, List<string> Contents);

    private sealed class Spell(string name, params object?[] keywords) : IGotReadOnlyName, ISearchable, INeedAttention
    {
        public int Checks { get; private set; }

        public string? Warning { get; init; }

        public string GetReadOnlyName() => name;

        /// <summary>
        /// A given Warning wins, even an empty one; without it, having keywords is enough to warn
        /// "wet".
        /// </summary>
        public string? NeedAttention() => Warning ?? (keywords.Length > 0 ? "wet" : null);

        public IEnumerator SearchKeywordsEnumerator()
        {
            // The method hands out the array's enumerator and is no iterator itself, so the count
            // rises at the call and not at the first MoveNext.
            Checks++;
            return keywords.GetEnumerator();
        }
    }
}
