/*
 * Gives each icon a display name and an optional explanation, and joins such names with Msg texts
 * into captions. The other extension methods all go through GetTranslations, which looks the icon
 * up by its number in the IconTexts table taken from World.Local.
 */
using static Tarnwick.Inspect.LazyLocalization;

namespace Tarnwick.Inspect;

/// <summary>The icons' names, which stand in for missing pictures and serve as tooltips.</summary>
public static class LazyLocalizationForIcons
{
    /// <summary>
    /// If the table returns null, the enum name stands in, so callers need no null check.
    /// </summary>
    public static LazyTranslation GetTranslations(this Icon icon) => World.Local<IconTexts>().Get((int)icon) ?? new(icon.ToString());

    public static duvo.TextLabel GetText(this Icon icon, string? toolTip = null, int width = -1) =>
        icon.GetTranslations().Text.DuvoLabel(toolTip, width);

    /// <summary>A further explanation of the icon, or null if there is none.</summary>
    public static string? GetDescription(this Icon icon) => icon.GetTranslations().Details;

    public static string F(this Icon icon, Msg message) => $"{icon.GetTranslations()} {message.GetText()}";

    public static string F(this Msg message, Icon icon) => $"{message.GetText()} {icon.GetTranslations()}";

    private sealed class IconTexts : TranslationsEnum
    {
        /// <summary>
        /// An icon without an arm of its own shows its enum name and has no details, so
        /// GetDescription gives null for it.
        /// </summary>
        protected override LazyTranslation English(int entry) => (Icon)entry switch
        {
            Icon.DeSelectAll => new("Deselect All"),
            Icon.Enter => new("Enter", "Click to enter"),
            Icon.Exit => new("Exit", "Click to exit"),
            Icon.Search => new("Serch"),
            Icon.SelectAll => new("Select All"),
            Icon.Question => new("Question", "What is this?"),
            var icon => new(icon.ToString()),
        };
    }
}
