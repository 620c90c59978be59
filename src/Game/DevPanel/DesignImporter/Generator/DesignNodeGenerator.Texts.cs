/*
 * Turns a text node into a Label on its generated object. AddText passes each word of the node's
 * style to Find, together with a table of the known words and their meanings, and builds the
 * TextStyle from the results. The font comes from the settings' links, looked up by the node's
 * name.
 */
namespace DesignImporter.Editor;

public sealed partial class DesignNodeGenerator
{
    private const float DefaultFontSize = 36;

    private void AddText(Node node, GameObject generated)
    {
        var style = node.Style ?? new Style();
        // One word sets two flags, so the table maps it to a pair: "UNDERLINE" gives (true,
        // false), and no decoration gives (false, false).
        var (isUnderlined, isStruck) = Find("textDecoration", style.TextDecoration, otherwise: (false, false),
            ("UNDERLINE", (true, false)), ("STRIKETHROUGH", (false, true)));
        var look = new TextStyle(style.FontSize > 0 ? style.FontSize : DefaultFontSize)
        {
            Fit = TextFit.WrapOnly,
            VerticalAlign = Find("Vertical Text Allignment", style.TextAlignVertical, otherwise: VerticalAlign.Top,
                ("TOP", VerticalAlign.Top), ("CENTER", VerticalAlign.Middle), ("BOTTOM", VerticalAlign.Bottom)),
            Align = Find("Horizontal Text Allignment", style.TextAlignHorizontal, otherwise: TextAlign.Left,
                ("LEFT", TextAlign.Left), ("CENTER", TextAlign.Centre), ("RIGHT", TextAlign.Right), ("JUSTIFIED", TextAlign.Justified)),
            IsUnderlined = isUnderlined,
            IsStruck = isStruck,
            Case = Find("textCase", style.TextCase, otherwise: LetterCase.AsWritten,
                ("UPPER", LetterCase.Upper), ("LOWER", LetterCase.Lower), ("SMALL_CAPS", LetterCase.SmallCapitals)),
        };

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

    /// <param name="otherwise">The meaning of no value, and of an unknown one, which is reported once, whatever the setting.</param>
    private static T Find<T>(string setting, string? value, T otherwise, params ReadOnlySpan<(string Value, T Meaning)> known)
    {
        // The comparison is exact, including case: "CENTER" is found, but "Center" counts as
        // unknown.
        foreach (var (name, meaning) in known)
            if (name == value) return meaning;

        // Null and empty mean that the design sets nothing, which is normal and not reported.
        if (!value.IsNullOrEmpty()) TwLog.ChillLogger.LogErrorOnce($"{setting} {value} is Unprocessed", value);
        return otherwise;
    }
}
