/*
 * Reads the tags of a rich text and applies them to a run's style. Read takes what is between the
 * brackets and gives null for anything it does not accept, be it an unknown name, a missing value
 * or one out of range. ApplyTo then returns a changed copy of the style, so the caller can keep
 * the earlier one.
 */
using System.Globalization;

namespace Engine.Text;

internal enum TagKind { Color, Size, Bold, Italic, Struck, Capitals, Font, Sprite }

/// <summary>One valid tag of a rich text.</summary>
internal readonly record struct TextTag(
    TagKind Kind, bool Closes = false, Color Color = default, float Size = 0, Lettering Lettering = default, string? Sprite = null)
{
    private const float MaxSize = 1000;

    /// <summary>Parses the text between the angle brackets. Returns null when it is no tag.</summary>
    public static TextTag? Read(ReadOnlySpan<char> inside)
    {
        // A closing tag is a bare name: "/color" is accepted, "/color=red" is not.
        if (inside is ['/', .. var closed]) return KindOf(closed) is { } ended ? new TextTag(ended, Closes: true) : null;
        var equals = inside.IndexOf('=');
        // Without a value only b, i, s and uppercase can open, as colour, size and font would have
        // nothing to set.
        if (equals < 0)
            return KindOf(inside) is { } kind and not (TagKind.Color or TagKind.Size or TagKind.Font) ? new TextTag(kind) : null;

        // Strips quotes at both ends, so size="20" and size=20 read the same.
        var value = inside[(equals + 1)..].Trim('"');
        if (value.IsEmpty) return null;
        // Names must match exactly, including case. A value that fails its condition falls through
        // to null, and the size range also rejects NaN.
        return inside[..equals] switch
        {
            "color" when ReadColor(value) is { } color => new TextTag(TagKind.Color, Color: color),
            "size" when float.TryParse(value, CultureInfo.InvariantCulture, out var size) && size is > 0 and <= MaxSize
                => new TextTag(TagKind.Size, Size: size),
            "font" => new TextTag(TagKind.Font, Lettering: ReadLettering(value)),
            "sprite name" when !value.ContainsAny(" \".\\") => new TextTag(TagKind.Sprite, Sprite: value.ToString()),
            _ => null,
        };
    }

    /// <summary>
    /// Closes is not looked at, so this is for opening tags: a closing size tag would set the size
    /// to 0. A sprite leaves the style as it is.
    /// </summary>
    public RunStyle ApplyTo(RunStyle style) => Kind switch
    {
        TagKind.Color => style with { Color = Color },
        TagKind.Size => style with { Size = Size },
        TagKind.Bold => style with { Weight = FontWeight.Bold },
        TagKind.Italic => style with { Italic = true },
        TagKind.Struck => style with { Struck = true },
        TagKind.Capitals => style with { Case = LetterCase.Upper },
        TagKind.Font => style with { Lettering = Lettering },
        _ => style,
    };

    /// <summary>
    /// Sprite is missing here, so a sprite tag needs a value and has no closing form.
    /// </summary>
    private static TagKind? KindOf(ReadOnlySpan<char> name) => name switch
    {
        "color" => TagKind.Color,
        "size" => TagKind.Size,
        "b" => TagKind.Bold,
        "i" => TagKind.Italic,
        "s" => TagKind.Struck,
        "uppercase" => TagKind.Capitals,
        "font" => TagKind.Font,
        _ => null,
    };

    // There is only one typeface, so a font tag chooses the lettering. An unknown font name gives fat letters, to stand out.
    private static Lettering ReadLettering(ReadOnlySpan<char> fontAndMaterial) =>
        (fontAndMaterial.IndexOf('"') is >= 0 and var end ? fontAndMaterial[..end] : fontAndMaterial) switch
        {
            "plain" => Lettering.Plain,
            "flat" => Lettering.Flat,
            _ => Lettering.Fat,
        };

    private static Color? ReadColor(ReadOnlySpan<char> value)
    {
        var code = value switch
        {
            "white" => "#FFFFFF",
            "black" => "#000000",
            "grey" or "gray" => "#808080",
            "red" => "#FF0000",
            "green" => "#00FF00",
            "blue" => "#0000FF",
            "yellow" => "#FFFF00",
            "orange" => "#FF8000",
            "purple" => "#A020F0",
            "cyan" => "#00FFFF",
            "magenta" => "#FF00FF",
            _ => value,
        };
        // A name that is not in the list reaches this point unchanged and gives null for lack of a
        // '#'.
        return code.StartsWith('#') && Color.TryParse(code, out var color) ? color : null;
    }
}
