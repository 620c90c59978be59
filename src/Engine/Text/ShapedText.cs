using Buffer = HarfBuzzSharp.Buffer;

namespace Engine.Text;

/// <summary>Whether and why a line may break after a glyph.</summary>
internal enum BreakKind : byte { None, Space, Dash, SoftHyphen, LineFeed }

/// <summary>A glyph or an inline sprite. Lengths are in canvas units, before the text is shrunk to fit.</summary>
internal readonly record struct Glyph(
    ushort Id, int Style, int Source, float Advance, Vector2 Offset, BreakKind Break, string? Sprite = null)
{
    public bool IsBlank => Break is BreakKind.Space or BreakKind.LineFeed;
}

/// <summary>A text as one long row of kerned glyphs. It does not depend on the width, so a new width only needs new line breaks.</summary>
internal sealed class ShapedText
{
    [ThreadStatic] private static Buffer? _buffer;
    [ThreadStatic] private static RichText? _rich;

    public List<Glyph> Glyphs { get; } = [];
    public List<RunStyle> Styles { get; } = [];

    public void Shape(string text, TextStyle style, bool readTags)
    {
        var rich = _rich ??= new RichText();
        rich.Read(text, style, readTags);
        Glyphs.Clear();
        Styles.Clear();
        Styles.AddRange(rich.Styles);
        for (int start = 0, end; start < rich.Letters.Count; start = end)
        {
            end = EndOfRun(rich, start, style.TabularDigits);
            var letter = rich.Letters[start];
            if (letter.Sprite is not null) AddSprite(letter);
            else if (rich.Characters[start] == '\n') Glyphs.Add(new Glyph(0, letter.Style, letter.Source, 0, default, BreakKind.LineFeed));
            else AddRun(rich, start, end, style.TabularDigits && char.IsAsciiDigit(rich.Characters[start]), style.JoinsLetters);
        }
    }

    /// <summary>The hyphen or ellipsis that is drawn when the line ends after this glyph.</summary>
    public Glyph MarkAfter(Glyph glyph, LineMark mark)
    {
        var style = Styles[glyph.Style];
        var spacing = style.Lettering.Stroke * style.Size;
        var (id, width) = style.Typeface.GlyphOf(mark == LineMark.Ellipsis ? '…' : '-');
        var advance = width * style.Size + spacing;
        return new Glyph(id, glyph.Style, glyph.Source, advance, new Vector2(spacing / 2, 0), BreakKind.None);
    }

    // Tabular digits are shaped on their own, because the font feature would also widen points, colons and spaces.
    private static int EndOfRun(RichText rich, int start, bool digitsApart)
    {
        var text = rich.Characters;
        var end = start + 1;
        if (StandsAlone(text[start])) return end;
        while (end < text.Length && !StandsAlone(text[end]) && rich.Letters[end].Style == rich.Letters[start].Style
               && !(digitsApart && char.IsAsciiDigit(text[end]) != char.IsAsciiDigit(text[start])))
            end++;
        return end;

        static bool StandsAlone(char character) => character is '\n' or RichText.SpriteMark;
    }

    private void AddSprite(RichText.Letter letter)
    {
        var style = Styles[letter.Style];
        var width = style.Lettering.SpriteSize * style.Size;
        Glyphs.Add(new Glyph(0, letter.Style, letter.Source, width, default, BreakKind.None, letter.Sprite));
    }

    private void AddRun(RichText rich, int start, int end, bool tabularDigits, bool joinsLetters)
    {
        var style = Styles[rich.Letters[start].Style];
        var buffer = _buffer ??= new Buffer();
        style.Typeface.Shape(rich.Characters[start..end], tabularDigits, joinsLetters, buffer);
        var unit = style.Typeface.Unit * style.Size;
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var index = start + (int)infos[i].Cluster;
            var letter = rich.Letters[index];
            var position = positions[i];
            var spacing = position.XAdvance == 0 ? 0 : style.Lettering.Stroke * style.Size;
            var offset = new Vector2(position.XOffset * unit + spacing / 2, position.YOffset * unit);
            var endsCluster = i + 1 == infos.Length || infos[i + 1].Cluster != infos[i].Cluster;
            var kind = endsCluster ? BreakAfter(rich, index) : BreakKind.None;
            var advance = position.XAdvance * unit + spacing;
            Glyphs.Add(new Glyph((ushort)infos[i].Codepoint, letter.Style, letter.Source, advance, offset, kind));
        }
    }

    private static BreakKind BreakAfter(RichText rich, int index)
    {
        var text = rich.Characters;
        var before = index > 0 ? text[index - 1] : ' ';
        return text[index] switch
        {
            // An icon stays with the amount that follows it.
            ' ' when before == RichText.SpriteMark && index + 1 < text.Length && !char.IsLetter(text[index + 1]) => BreakKind.None,
            ' ' or '\u200B' or '\u2009' => BreakKind.Space,

            // An arrow stays whole.
            '-' when index + 1 < text.Length && text[index + 1] == '>' => BreakKind.None,
            '>' when before == '-' => BreakKind.Dash,
            '-' when HasShortEnd(text, index) => BreakKind.None,
            '-' or '–' or '—' when char.IsLetter(before) => BreakKind.Dash,
            _ => rich.Letters[index].MayHyphenate ? BreakKind.SoftHyphen : BreakKind.None,
        };

        // As in "assieds-toi" and "start-up".
        static bool HasShortEnd(ReadOnlySpan<char> text, int hyphen)
        {
            var letters = 0;
            while (hyphen + letters + 1 < text.Length && char.IsLetter(text[hyphen + letters + 1])) letters++;
            return letters is > 0 and < 5;
        }
    }
}
