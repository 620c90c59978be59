using System.Text.RegularExpressions;

namespace Engine.Platform;

/// <summary>Shortens links for the log, because their values may be secrets.</summary>
public static partial class LinkText
{
    /// <summary>The link without the values of its query.</summary>
    /// <param name="shown">The name of a value that stays.</param>
    public static string HideValues(this string link, string? shown = null) =>
        string.Concat(PieceStart().Split(link).Select(piece => piece.Split('=', 2) switch
        {
            [var name, _] => name.TrimStart('?', '&', '#') == shown ? piece : $"{name}=…",
            _ when PieceStart().IsMatch(piece) => $"{piece[0]}…",
            _ => piece,
        }));

    [GeneratedRegex("(?=[?&#])")]
    private static partial Regex PieceStart();
}
