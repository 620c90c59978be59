/*
 * Turns a string with tags into a row of characters, a Letter for each, and a table of styles that
 * the letters point into. Read goes through the string once and hands each position to ReadTag,
 * which may change the current style, or to Add, which appends letters in that style. Read clears
 * the lists first, so an instance can be reused, but its earlier results are then gone.
 */
using System.Runtime.InteropServices;

namespace Engine.Text;

/// <summary>A text with its tags parsed: the visible letters and the style of each.</summary>
internal sealed class RichText
{
    public const char SpriteMark = '\uFFFC';
    private const char SoftHyphen = '\u00AD';
    private const float SmallCapital = 0.8f;

    private readonly List<char> _characters = [];
    private readonly List<TextTag> _open = [];
    private int _style;

    /// <summary>
    /// A view of the list's own memory; do not keep it across a later Read.
    /// </summary>
    public ReadOnlySpan<char> Characters => CollectionsMarshal.AsSpan(_characters);

    /// <summary>One for each of <see cref="Characters"/>.</summary>
    public List<Letter> Letters { get; } = [];

    public List<RunStyle> Styles { get; } = [];

    public static string VisibleText(string text, TextStyle style, bool readTags)
    {
        var rich = new RichText();
        rich.Read(text, style, readTags);
        // Case changes remain in the result, and blanks at both ends are cut.
        return rich.Characters.ToString().Replace($"{SpriteMark}", "").Trim();
    }

    public void Read(string text, TextStyle style, bool readTags)
    {
        _characters.Clear();
        _open.Clear();
        Letters.Clear();
        Styles.Clear();
        // This must come before the loop: ReadTag takes Styles[0] as the base, and Add needs a
        // current style.
        Use(new RunStyle(
            style.Size, style.Weight, style.Lettering, Color: null, style.IsItalic, style.IsStruck, style.IsUnderlined, style.Case));
        for (var i = 0; i < text.Length; i++)
        {
            // For "<b>" the length is 2, which moves i to the '>', and the loop steps past it.
            // With 0 the '<' becomes a letter.
            if (readTags && text[i] == '<' && ReadTag(text.AsSpan(i + 1), i) is > 0 and var length) i += length;
            else Add(text[i], i);
        }
    }

    /// <summary>Returns the length of the tag without its first character, or 0 when there is none.</summary>
    private int ReadTag(ReadOnlySpan<char> rest, int source)
    {
        // Stopping at a second '<' keeps a lone "<" as text while a tag after it is still read.
        var end = rest.IndexOfAny('<', '>');
        if (end < 0 || rest[end] != '>' || TextTag.Read(rest[..end]) is not { } tag) return 0;
        if (tag.Kind == TagKind.Sprite)
        {
            Add(SpriteMark, source, tag.Sprite);
            return end + 1;
        }

        if (!tag.Closes) _open.Add(tag);
        else if (!Close(tag.Kind)) return 0;

        // Starting again from the base lets an outer tag close while inner ones still apply.
        var style = Styles[0];
        foreach (var open in _open) style = open.ApplyTo(style);
        Use(style);
        return end + 1;
    }

    private void Use(RunStyle style)
    {
        _style = Styles.Count;
        Styles.Add(style);
        // Add relies on the reduced style coming directly after the full one: size 40 is followed
        // by 32.
        if (style.Case == LetterCase.SmallCapitals) Styles.Add(style with { Size = style.Size * SmallCapital });
    }

    private bool Close(TagKind kind)
    {
        // The search runs backwards so that the innermost tag of that kind closes.
        for (var i = _open.Count - 1; i >= 0; i--)
        {
            if (_open[i].Kind != kind) continue;
            _open.RemoveAt(i);
            return true;
        }

        return false;
    }

    private void Add(char character, int source, string? sprite = null)
    {
        // A soft hyphen survives only as a flag on the letter before it; at the start of the text
        // it is dropped.
        if (character == SoftHyphen && Letters.Count > 0) Letters[^1] = Letters[^1] with { MayHyphenate = true };
        if (character is SoftHyphen or '\r') return;
        if (character == '\t') character = ' ';
        var letterCase = Styles[_style].Case;
        var isSmallCapital = letterCase == LetterCase.SmallCapitals && char.IsLower(character);
        var isCapital = isSmallCapital || letterCase == LetterCase.Upper;
        var style = isSmallCapital ? _style + 1 : _style;
        // ToUpperInvariant would leave this letter unchanged. One S is added here and the second
        // below, both with the same source index.
        if (character == 'ß' && isCapital)
        {
            // Its capital form is "SS".
            character = 'S';
            _characters.Add(character);
            Letters.Add(new Letter(source, style, sprite));
        }

        if (isCapital) character = char.ToUpperInvariant(character);
        else if (letterCase == LetterCase.Lower) character = char.ToLowerInvariant(character);
        _characters.Add(character);
        Letters.Add(new Letter(source, style, sprite));
    }

    /// <param name="Source">Its index in the original text.</param>
    /// <param name="MayHyphenate">A soft hyphen follows it.</param>
    public readonly record struct Letter(int Source, int Style, string? Sprite, bool MayHyphenate = false);
}
