using System.Text.RegularExpressions;

namespace Engine.Platform;

/// <summary>Shortens links for the log, because they may contain secrets.</summary>
public static partial class LinkText
{
    /// <summary>The link without its user name, its password and the values of its query.</summary>
    /// <param name="shown">The name of a value that stays.</param>
    public static string HideValues(this string link, string? shown = null) =>
        string.Concat(PieceStart().Split(HideLogin(link)).Select(piece => piece.Split('=', 2) switch
        {
            [var name, _] => name.TrimStart('?', '&', '#') == shown ? piece : $"{name}=…",
            _ when PieceStart().IsMatch(piece) => $"{piece[0]}…",
            _ => piece,
        }));

    // After the last @ there is no login, and looking for one in a long link could take minutes.
    private static string HideLogin(string link)
    {
        var end = link.LastIndexOf('@') + 1;
        return Login().Replace(link[..end], "…") + link[end..];
    }

    // Also in a link without a scheme, and in one that a /, ? or # in the password breaks. Then the colon is followed by no port.
    [GeneratedRegex(@"(^[^/?&#=]*|(?<=//|:/)[^/?#]*(:(?!\d*[/?#])[^@]*)?)(?=@)")]
    private static partial Regex Login();

    [GeneratedRegex("(?=[?&#])")]
    private static partial Regex PieceStart();
}
