/*
 * Shortens type names, paths and long texts, and splits identifiers into words. The splitting
 * methods walk over the text once and differ in how they treat runs of capitals: "HPBar" becomes
 * "Hp bar" in AddSpacesToSentence, "HP bar" in ToCaption and "H p bar" in
 * AddSpacesInsteadOfCapitals. Null or blank input gives an empty text there.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Tarnwick.Utils;

public static partial class TwSharp
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? s) => string.IsNullOrEmpty(s);

    public static int CharToInt(this char c) => c - '0';

    public static string ToDuvoStringType(this Type? type) => type?.Name ?? "NULL Type";

    /// <summary>The part after the last '.' or '+'.</summary>
    public static string SimplifyTypeName(this string? name) => name switch
    {
        null => "TYPE IS A NULL STRING",
        "" => "TYPE IS EMPTY STRING",
        _ => After(name, name.AsSpan().LastIndexOfAny('.', '+')),
    };

    /// <summary>The part after the last '/'.</summary>
    public static string SimplifyDirectory(this string name) => After(name, name.LastIndexOf('/'));

    /// <summary>The text up to its first line break; null for an empty text.</summary>
    public static string? FirstLine(this string str) => new StringReader(str).ReadLine();

    /// <summary>An identifier as words: "MaxHealth" gives "Max health".</summary>
    public static string AddSpacesToSentence(this string? text, bool preserveAcronyms = true)
    {
        if (string.IsNullOrWhiteSpace(text)) return "";

        var words = new StringBuilder(text.Length * 2).Append(text[0]);
        for (var i = 1; i < text.Length; i++)
        {
            if (!char.IsUpper(text[i]))
            {
                words.Append(text[i] == '_' ? ' ' : text[i]);
                continue;
            }

            // Looks at the output, where earlier capitals may be small by now. In "HPBar", 'P'
            // follows a capital and gets no space, while 'B' follows the written 'p' and gets one.
            var previous = words[^1];
            var endsAcronym = preserveAcronyms && i + 1 < text.Length && !char.IsUpper(text[i + 1]);
            if (char.IsUpper(previous) ? endsAcronym : previous != ' ') words.Append(' ');

            var afterUnderscore = i > 1 && text[i - 1] == '_';
            words.Append(afterUnderscore ? text[i] : char.ToLowerInvariant(text[i]));
        }

        return words.ToString();
    }

    /// <summary>
    /// An identifier as a caption. Unlike in <see cref="AddSpacesToSentence"/>, acronyms stay whole: "JobID" gives "Job ID".
    /// </summary>
    public static string ToCaption(this string? identifier)
    {
        identifier = identifier?.TrimStart('_');
        if (string.IsNullOrWhiteSpace(identifier)) return "";

        var caption = new StringBuilder(identifier.Length * 2).Append(identifier[0]);
        for (var i = 1; i < identifier.Length; i++)
        {
            var letter = identifier[i];
            // A capital starts a word after anything but a capital, or at the end of a run when a
            // small letter follows, like the 'B' in "HPBar".
            var startsWord = char.IsUpper(letter) && (!char.IsUpper(identifier[i - 1]) || IsLower(i + 1));
            if (startsWord && caption[^1] != ' ') caption.Append(' ');

            // A capital that starts a word stays only if it begins a run: the 'I' in "JobID" does,
            // but "GetAName" gives "Get a name", since its 'N' belongs to the next word.
            var isInAcronym = !startsWord || (i + 1 < identifier.Length && char.IsUpper(identifier[i + 1]) && !IsLower(i + 2));
            if (letter == '_') caption.Append(' ');
            else caption.Append(isInAcronym || identifier[i - 1] is '_' or ' ' ? letter : char.ToLowerInvariant(letter));
        }

        return caption.ToString();

        bool IsLower(int index) => index < identifier.Length && char.IsLower(identifier[index]);
    }

    public static string AddSpacesInsteadOfCapitals(this string? text, bool keepCatipals = false)
    {
        if (string.IsNullOrWhiteSpace(text)) return "";

        var words = new StringBuilder(text.Length * 2).Append(text[0]);
        for (var i = 1; i < text.Length; i++)
        {
            // A capital after a space is copied as it is, so text that already has spaces does not
            // get double ones.
            if (char.IsUpper(text[i]) && text[i - 1] != ' ')
                words.Append(' ').Append(keepCatipals ? text[i] : char.ToLowerInvariant(text[i]));
            else
                words.Append(text[i]);
        }

        return words.ToString();
    }

    /// <summary>A key as words: "_my.key_name" gives "my key name".</summary>
    [return: NotNullIfNotNull(nameof(label))]
    public static string? KeyToReadablaString(this string? label) =>
        (label is ['_', .. var rest] ? rest : label)?.Replace('.', ' ').Replace('_', ' ');

    public static string ToElipsisString(this string? text, int maxLength)
    {
        if (text is null) return "null";

        const int ShortestFirstLine = 11;
        var lineBreak = text.IndexOf('\n');
        // A line break within the first 11 characters is left in, so that a very short first line
        // is not all that remains.
        if (lineBreak >= ShortestFirstLine) text = text[..lineBreak].TrimEnd('\r');

        // Up to two characters over the limit are tolerated: with a limit of 10, 12 characters
        // stay whole and 13 become 10 and the ellipsis.
        return text.Length < maxLength + 3 ? text : text[..maxLength] + "…";
    }

    /// <summary>
    /// Without a separator the index is -1 and the slice is the whole text. A separator at the very
    /// end also returns the whole text, rather than an empty one.
    /// </summary>
    private static string After(string text, int separator) => separator == text.Length - 1 ? text : text[(separator + 1)..];
}
