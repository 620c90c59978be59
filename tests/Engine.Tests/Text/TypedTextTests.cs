namespace Engine.Tests.Text;

public sealed class TypedTextTests
{
    [Theory]
    [InlineData("one two three", "one two", "one two |three")]
    [InlineData("Unbreakable word", "Unbreak", "Unbreak|able |word")]
    [InlineData("😀😀😀", "😀", "😀|😀|😀")]
    [InlineData("a\r\nb\rc\n\nd", "abcd", "a|b|c||d")]
    [InlineData("", "a", "")]
    public void Lines_wrap_and_every_kind_of_line_end_counts_once(string text, string room, string expected)
    {
        var width = new TypedText();
        width.LayOut(room, FontWeight.Medium, 20, float.PositiveInfinity);
        var lines = new TypedText();
        lines.LayOut(text, FontWeight.Medium, 20, width.DistanceTo(0, room.Length) + 0.1f);

        var starts = Enumerable.Range(0, lines.LineCount).Select(lines.StartOf).Append(text.Length).ToArray();
        Assert.Equal(expected, string.Join('|', starts.Zip(starts.Skip(1), (start, end) => text[start..end].Trim('\r', '\n'))));
        Assert.All(Enumerable.Range(0, lines.LineCount), line => Assert.Equal(line, lines.LineOf(lines.EndOf(line))));
    }
}
