using System.Text.RegularExpressions;
using Group = Engine.Objects.Group;

namespace Game.Tests.Scenes;

/// <summary>Finds texts on the screen that are not readable.</summary>
internal static partial class Legibility
{
    private const float LeastReadableScale = 0.6f;

    public static List<Label> ShownLabels(TestGame game) =>
        [.. game.World.Canvas.GetAllInChildren<Label>().Where(label => label.IsRunning && Group.AlphaOf(label.GameObject) > 0)];

    public static string? FaultOf(Label label) =>
        label.Overflows ? "overflows"
        : label.ReadsTags && label.FittedScale < LeastReadableScale ? "has shrunk too far"
        : label.VisibleText.Any(letter => !char.IsControl(letter) && letter != '\uFFFC' && !label.HasGlyph(letter)) ? "lacks a glyph"
        : label.ReadsTags && KeyOrMarkup().IsMatch(label.VisibleText) ? "shows a key, a tag or a placeholder"
        : null;

    [GeneratedRegex(@"\b[a-z]{2,}[._][a-z_]{2,}|\{\d\}|</?[a-z]+[ =>]", RegexOptions.IgnoreCase)]
    private static partial Regex KeyOrMarkup();
}
