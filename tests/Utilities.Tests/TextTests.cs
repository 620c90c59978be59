/*
 * Checks how values, names and numbers are turned into text for people: formatting with F,
 * inspector names, captions, text search and readable numbers and time spans. Nearly every test is
 * a table of inputs with their exact output, so a row documents one rule or edge case. Small
 * records and the Named class supply objects whose names come from different sources. The culture
 * test repeats a few of these calls, and some of the tagged text, under every installed culture.
 */
using System.Globalization;
using System.Text;

namespace Utilities.Tests;

public sealed class TextTests : WorldTest
{
    /// <summary>
    /// A placeholder without an argument, a broken brace or a null format gives "!Bad format: "
    /// with the format and its arguments and logs nothing. An exception thrown while an argument
    /// produces its text is handled apart: that argument becomes ERR and the error is logged.
    /// </summary>
    [Fact]
    public void Formatting_never_throws()
    {
        Assert.Equal("!Bad format: {0} and {1} a", "{0} and {1}".F("a"));
        Assert.Equal("!Bad format: {0 a b", "{0".F("a", "b"));
        Assert.Equal("!Bad format: {3}", "{3}".F("a", "b", "c"));
        Assert.Equal("!Bad format:  a", ((string?)null).F("a"));
        Assert.Equal("!Bad format: {0}", "{0}".F((string[]?)null));
        Assert.Equal("!Bad format: {1} null type", "{1}".F((Type?)null));
        // The alignment pads 1 to three characters, yet F3 adds no trailing zeros to 2.5.
        Assert.Equal("  1|2.5|NULL (Object)", "{0,3}|{1:F3}|{2}".F(1, 2.5, null));
        Assert.Empty(Errors);

        Assert.Equal("ERR", "{0}".F(new Named(() => throw new InvalidOperationException())));
        // Even a FormatException from an argument counts as a failed argument, not as a bad
        // format, so the 1 before it is kept.
        Assert.Equal("1 ERR", "{0} {1}".F(1, new Named(() => throw new FormatException())));
        Assert.Equal("ERR", "{0}".F(() => throw new IOException()));
        Assert.Equal(3, Errors.Count);
    }

    /// <summary>
    /// A read-only name comes before the editable one, but an empty one is skipped, and only the
    /// first line is shown. A Row is named by its Id, or by its type if the Id is empty. An empty
    /// StringWriter has an empty ToString, so its type name is used.
    /// </summary>
    [Fact]
    public void Display_names_follow_their_precedence()
    {
        var group = Show(new Group { Name = "Panel" });
        Assert.Equal("a.b", "a.b".GetNameForInspector());
        Assert.Equal("Invariant culture ignore case", StringComparison.InvariantCultureIgnoreCase.GetNameForInspector());
        Assert.Equal("first", new Named(() => "first\nsecond").GetNameForInspector());
        Assert.Equal("editable", new Named(() => "").GetNameForInspector());
        Assert.Equal("Countless int [0]", new CountlessInt().GetNameForInspector());
        Assert.Equal("List", new List<int>().GetNameForInspector());
        Assert.Equal("String writer", new StringWriter().GetNameForInspector());
        Assert.Equal("<1.5, 2.5>", new Vector2(1.5f, 2.5f).GetNameForInspector());
        Assert.Equal("x", new Row("x", [1]).GetNameForInspector());
        Assert.Equal("Row", new Row("", [1]).GetNameForInspector());
        Assert.Equal("Mark", new Mark().GetNameForInspector());
        Assert.Equal("Pair", new Pair(new Row("x", [])).GetNameForInspector());
        Assert.Equal("Group on Panel", group.GetNameForInspector());

        // The component is still referenced after its object is destroyed, and both name methods
        // have to cope with that instead of throwing.
        group.GameObject.Destroy();
        World.Step();
        Assert.Equal("NULL (Group)", group.GetNameForInspector());
        Assert.Equal("Destroyed UObj Group", group.GetNameForInspector_Uobj());
    }

    /// <summary>
    /// AddSpacesToSentence breaks up runs of capitals, while ToCaption keeps them, as HTML and ID
    /// show. ToElipsisString(5) cuts 8 characters to 5 plus the ellipsis but leaves 7 as they are,
    /// so a text slightly over the limit is not cut; a line break ends the text in any case. Half
    /// alpha is 127.5 of 255, cut down to 7F.
    /// </summary>
    [Fact]
    public void Identifiers_become_words_and_long_texts_are_cut() => Assert.All(new (string Expected, string? Actual)[]
    {
        ("max Health", "max_Health".AddSpacesToSentence()),
        ("Ht m l parser", "HTMLParser".AddSpacesToSentence()),
        ("A b c", "ABC".AddSpacesInsteadOfCapitals()),
        ("HTML parser", "HTMLParser".ToCaption()),
        ("Job ID of a cat", "JobIDOfACat".ToCaption()),
        (" a b", "__a.b".KeyToReadablaString()),
        ("Inner", "A.Outer+Inner".SimplifyTypeName()),
        ("a.b.", "a.b.".SimplifyTypeName()),
        ("abcde…", "abcdefgh".ToElipsisString(5)),
        ("abcdefg", "abcdefg".ToElipsisString(5)),
        ("eleven long", "eleven long\nrest".ToElipsisString(50)),
        ("<alpha=#7F>a<alpha=#FF>", TwSharp.HtmlTagWrapAlpha("a", 0.5f)),
        ("<link=dummy><color=#FF0000FF>a</color></link>",
            new StringBuilder().AppendHtmlBold("").AppendHtmlLink("a", new Color(1, 0, 0)).ToString()),
    }, pair => Assert.Equal(pair.Expected, pair.Actual));

    /// <summary>
    /// A null gives the distance 999, far from any real match. Both "cut" and "cot" differ from
    /// "cat" by one letter, and the first of them wins.
    /// </summary>
    [Fact]
    public void Similarity_and_matching()
    {
        Assert.Equal([3, 3, 999], ["kitten".LevenshteinDistance("sitting"), "".LevenshteinDistance("abc"), "a".LevenshteinDistance(null)]);
        Assert.Equal(1, "cat".FindMostSimilarFrom(["dog", "cut", "cot"]));
        // The search text is a regular expression that ignores case, so the dot matches the c.
        Assert.True("B.d".IsSubstringOf("abcde"));
        // A lone bracket is no valid pattern. It matches nothing, and the same pattern is logged
        // once although it is tried twice.
        Assert.False("[".IsSubstringOf("abc"));
        Assert.False("[".IsSubstringOf("abc"));
        Assert.Single(Errors);
    }

    /// <summary>
    /// The figure is rounded to the given number of digits before the unit is settled: 999.7 rounds
    /// to 1000 and so becomes 1 K, and 999500 becomes 1 M instead of 1000 K. Halves go away from
    /// zero, as 1125 gives 1.13, and 1.005 gives 1.01 although its double lies slightly below.
    /// Below 1 the leading zero counts as a digit, which leaves two decimals, and a result of zero
    /// has no minus sign. The expected texts use a plain space, which the test replaces by the
    /// non-breaking one.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(0.123456, "0.12")]
    [InlineData(0.0000123, "0")]
    [InlineData(-0.001, "0")]
    [InlineData(0.9996, "1")]
    [InlineData(1.005, "1.01")]
    [InlineData(100, "100")]
    [InlineData(999.4, "999")]
    [InlineData(999.7, "1 K")]
    [InlineData(1125, "1.13 K")]
    [InlineData(-2500, "-2.5 K")]
    [InlineData(999_500, "1 M")]
    [InlineData(int.MaxValue, "2.15 B")]
    [InlineData(1e12, "1 t")]
    [InlineData(1e117, "1 OT")]
    [InlineData(1e120, "1 aa")]
    [InlineData(1e198, "1 ba")]
    [InlineData(double.MaxValue, "180 ck")]
    [InlineData(123456, "123.46 K", 5)]
    [InlineData(123456, "120 K", 2)]
    public void Numbers_get_a_short_figure_and_a_unit(double value, string expected, int digits = 3) =>
        Assert.Equal(expected.Replace(" ", TwSharp.NonBreakableString), value.ToReadableString(digits));

    /// <summary>
    /// Covers all powers of ten that a double can hold. Three neighbouring exponents share a unit,
    /// so the figure has one, two or three digits before the point.
    /// </summary>
    [Fact]
    public void Every_magnitude_gets_its_figure_and_a_unit_of_its_own()
    {
        var units = new Dictionary<int, string>();
        for (var exponent = 0; exponent <= 308; exponent++)
        {
            var text =
                double.Parse($"1.23456e{exponent}", CultureInfo.InvariantCulture).ToReadableString().Split(TwSharp.NonBreakableString);
            Assert.Equal((exponent % 3) switch { 0 => "1.23", 1 => "12.3", _ => "123" }, text[0]);
            // The first exponent of a group stores its unit and the other two must repeat it.
            // Exponents 0 to 2 have no unit, which counts as an empty one.
            Assert.Equal(units.GetOrSet(exponent / 3, text.TryGet(1, "")), text.TryGet(1, ""));
        }

        Assert.Distinct(units.Values);
    }

    [Fact]
    public void No_culture_changes_a_number_or_a_search()
    {
        var original = CultureInfo.CurrentCulture;
        // Restores the culture even when an assertion fails, so that later work on this thread is
        // not affected.
        using var restore = TwSharp.DisposableAction(() => CultureInfo.CurrentCulture = original);
        // Adds a culture with a decimal comma and a minus sign that is not the ASCII one, whatever
        // cultures the machine provides.
        var odd = new CultureInfo("") { NumberFormat = { NumberDecimalSeparator = ",", NegativeSign = "−" } };
        foreach (var culture in CultureInfo.GetCultures(CultureTypes.AllCultures).Append(odd))
        {
            CultureInfo.CurrentCulture = culture;
            Assert.Equal("-1.23\u00A0K 0.05", $"{(-1234).ToReadableString()} {0.05.ToReadableString()}");
            Assert.Equal("0.50 min (30.00 seconds)", 30.SecondsToReadableString());
            Assert.Equal("f|4|-1.5|i|2|-3|", new CfgEncoder().Add("f", -1.5f).Add("i", -3).ToString());
            Assert.Equal(-1.5f, new CfgData("-1.5").ToFloat());
            Assert.True("id".IsSubstringOf("ID"), culture.Name);
        }
    }

    /// <summary>
    /// The second unit is the one directly below the first and is left out at zero: 2 days and 30
    /// minutes show as "2d", because the hours are 0. A year counts as 365 days, so 400 days leave
    /// 35. Ticks appear only under a millisecond, and a negative span has one sign in front.
    /// </summary>
    [Theory]
    [InlineData("2.05:03:00", "2d, 5h")]
    [InlineData("2.00:30:00", "2d")]
    [InlineData("00:00:59.5", "59s, 500ms")]
    [InlineData("00:00:00.0015", "1ms")]
    [InlineData("00:00:00.0005", "5000ticks")]
    [InlineData("00:00:00", "zero")]
    [InlineData("400.06:00:00", "1y, 35d")]
    [InlineData("-01:30:00", "-1h, 30m")]
    public void Spans_show_their_two_largest_units(string span, string expected) =>
        Assert.Equal(expected, TimeSpan.Parse(span, CultureInfo.InvariantCulture).ToShortDisplayString());

    /// <summary>
    /// A tick is 100 nanoseconds, so 1.8e12 ticks are 180000 seconds, which is 50 hours or 2.08
    /// days. The larger unit comes first and the next smaller one stands in brackets.
    /// </summary>
    [Theory]
    [InlineData(5000, "0.50 ms (5000.00 ticks)")]
    [InlineData(15_000, "0.01 s (1.50 miliseconds)")]
    [InlineData(1.8e12, "2.08 days (50.00 hours)")]
    [InlineData(-3e8, "-0.50 min (-30.00 seconds)")]
    public void Ticks_show_in_two_neighbouring_units(double ticks, string expected) =>
        Assert.Equal(expected, ticks.TicksToReadableString());

    private sealed record Row(string Id, List<int> Items);

    private sealed record Mark;

    private sealed record Pair(Row First);

    /// <summary>
    /// The read-only name comes from a delegate, so a test can make it throw, be empty or span two
    /// lines.
    /// </summary>
    private sealed class Named(Func<string> name) : IGotReadOnlyName, IGotName
    {
        public string NameForInspector { get; set; } = "editable";

        public string GetReadOnlyName() => name();
    }
}
