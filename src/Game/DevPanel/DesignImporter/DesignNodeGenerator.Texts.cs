/*
 * Turns a text node into a Label on its generated object. AddText builds the TextStyle, for which
 * one switch method per setting translates the design's words into the game's enums. A missing
 * word silently gives the default, and an unknown one gives the same default but is reported. The
 * font comes from the settings' links, looked up by the node's name.
 */
namespace DesignImporter.Editor;

public sealed partial class DesignNodeGenerator
{
    /// <summary>
    /// Used when the style has no size or one that is not positive.
    /// </summary>
    private const float DefaultFontSize = 36;

    private void AddText(Node node, GameObject generated)
    {
        // A node without a style gets an empty one, so that the defaults below apply instead of a
        // null check for each setting.
        var style = node.Style ?? new Style();
        var look = new TextStyle(style.FontSize > 0 ? style.FontSize : DefaultFontSize)
        {
            Fit = TextFit.WrapOnly,
            VerticalAlign = VerticalAlignOf(style.TextAlignVertical),
            Align = AlignOf(style.TextAlignHorizontal),
            IsUnderlined = style.TextDecoration == "UNDERLINE",
            IsStruck = style.TextDecoration == "STRIKETHROUGH",
            Case = CaseOf(style.TextCase),
        };
        // The decoration becomes two flags, not one enum value, so an unknown word is recognised
        // by neither flag being set.
        if (!style.TextDecoration.IsNullOrEmpty() && !look.IsUnderlined && !look.IsStruck) Report("textDecoration", style.TextDecoration);

        if (Settings.FontLinks is { } links && links.TryGet(node.Name ?? "", out var font))
        {
            // Relies on TryGet succeeding only for a link that has both a font and a material.
            look = look with { Weight = font.Font!.Value, Lettering = font.Material!.Value };
            generated.Name = $"[T] {node.Characters}";
        }
        else
        {
            // Without a link the text keeps the default font, and the object's name shows which
            // node name has none.
            generated.Name = $"Font: {node.Name}";
        }

        generated.Add(new Label(node.Characters, look) { ReadsTags = false });
    }

    /// <summary>
    /// "CENTER" gives Middle. "MIDDLE" is not a known word, so it is reported and gives Top.
    /// </summary>
    private static VerticalAlign VerticalAlignOf(string? value)
    {
        switch (value)
        {
            case "CENTER": return VerticalAlign.Middle;
            case "BOTTOM": return VerticalAlign.Bottom;
            case "TOP" or "" or null: return VerticalAlign.Top;
            default:
                Report("Vertical Text Allignment", value);
                return VerticalAlign.Top;
        }
    }

    private static TextAlign AlignOf(string? value)
    {
        switch (value)
        {
            case "CENTER": return TextAlign.Centre;
            case "RIGHT": return TextAlign.Right;
            case "JUSTIFIED": return TextAlign.Justified;
            case "LEFT" or "" or null: return TextAlign.Left;
            default:
                Report("Horizontal Text Allignment", value);
                return TextAlign.Left;
        }
    }

    private static LetterCase CaseOf(string? value)
    {
        switch (value)
        {
            case "UPPER": return LetterCase.Upper;
            case "LOWER": return LetterCase.Lower;
            case "SMALL_CAPS": return LetterCase.SmallCapitals;
            case "" or null: return LetterCase.AsWritten;
            default:
                Report("textCase", value);
                return LetterCase.AsWritten;
        }
    }

    /// <summary>Once for each value, whatever the setting.</summary>
    private static void Report(string setting, string value) =>
        TwLog.ChillLogger.LogErrorOnce($"{setting} {value} is Unprocessed", value);
}
