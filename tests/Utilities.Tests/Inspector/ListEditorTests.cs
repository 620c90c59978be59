/*
 * Runs the list editor on 25 cities and reads the drawn text back through Lines. Both tests set
 * Page to draw the shared _cities with _meta, then tap or type and step the world before they
 * look. The lambda reads the _meta field each time it runs, so a test can swap the meta while Page
 * stays.
 */
using static Tarnwick.Inspect.duvo;

namespace Utilities.Tests.Inspector;

public sealed class ListEditorTests : InspectorTest
{
    private readonly List<City> _cities = [.. Enumerable.Range(0, 25).Select(number => new City { NameForInspector = $"City {number}" })];
    private CollectionInspectorMeta _meta = new("Cities", playerPrefsIndex: "cities");
    private int _changes;

    private IEnumerable<string> Rows => Lines.Where(line => line.StartsWith("[City"));

    /// <summary>
    /// A section holds up to 10 rows and moves by 9, so one row stays in view: next goes 0, 9, 18.
    /// Previous goes from 15 to 6 and then stops at 0 instead of -3. The footer counts the rows
    /// that follow, such as 25 - 19 = 6.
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
        _meta.useOptimalShowRange = false;
        Page = () => _meta.Edit_List(_cities);
        Tap(taps.Split('|', StringSplitOptions.RemoveEmptyEntries));
        World.Step();
        Assert.Equal(Enumerable.Range(first, end - first).Select(number => $"[City {number}]  <Inspect element>"), Rows);
        Assert.Contains(footer, Lines.Last());
    }

    [Fact]
    public void An_entered_element_is_still_entered_after_a_restart()
    {
        Page = () => _changes += _meta.Edit_List(_cities) ? 1 : 0;
        Tap("City 3");
        World.Step();
        Tap("Inspect element");
        // The new meta can learn of the entered element only from the stored index, so it needs
        // the same key.
        _meta = new CollectionInspectorMeta("Cities", playerPrefsIndex: "cities");
        World.Step();
        Assert.Equal(["<Return to collection Cities->City 0 [25]>  Cities->City 0", "Size  [0]"], Lines);

        Type("0", "7");
        Assert.Equal((7, 2), (_cities[0].Size, _changes));
        // With no element left to enter, the stored index must fall back to -1.
        _cities.Clear();
        World.Step();
        Assert.Equal(-1, Preferences.GetInt("duvo/Col/cities"));
    }

    private sealed class City : IDUVO, IGotName
    {
        public int Size;

        public string NameForInspector { get; set; } = "";

        public void Inspect() => "Size".DuvoLabel(90).Edit(ref Size).Nl();
    }
}
