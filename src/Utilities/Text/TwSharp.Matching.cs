using System.Text.RegularExpressions;

namespace Tarnwick.Utils;

public static partial class TwSharp
{
    private const int NoMatchDistance = 999;

    public static bool SameAs(this string? s, string? other) => s == other;

    /// <summary>Whether <paramref name="text"/>, read as a regular expression, matches. A bad one is logged and matches nothing.</summary>
    public static bool IsSubstringOf(this string? text, string? biggerText,
        RegexOptions opt = RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)
    {
        // Remembered, because a pattern that runs into the time limit would cost it again for each text.
        var badPatterns = World.Local<BadPatterns>();
        if (text is not null && badPatterns.Contains(text)) return false;

        try
        {
            return Regex.IsMatch(biggerText!, text!, opt, TimeSpan.FromSeconds(1));
        }
        catch (Exception exception) when (exception is ArgumentException or RegexMatchTimeoutException)
        {
            if (exception is not ArgumentNullException) badPatterns.Add(text!);
            TwLog.ChillLogger.LogErrorOnce(() => $"Is Substring of({text} -> {biggerText}) Error {exception}", text);
            return false;
        }
    }

    public static int LevenshteinDistance(this string? s, string? t)
    {
        if (s is null || t is null)
        {
            Log.Info($"Compared string is null: {s is null} {t is null}");
            return NoMatchDistance;
        }

        var row = Enumerable.Range(0, t.Length + 1).ToArray();
        foreach (var letter in s)
        {
            var diagonal = row[0];
            row[0]++;
            for (var j = 1; j < row.Length; j++)
            {
                var substitution = diagonal + (letter == t[j - 1] ? 0 : 1);
                diagonal = row[j];
                row[j] = Math.Min(substitution, Math.Min(row[j], row[j - 1]) + 1);
            }
        }

        return row[^1];
    }

    /// <summary>The index of the text with the smallest distance, the first of several; -1 for an empty list.</summary>
    public static int FindMostSimilarFrom(this string? s, IReadOnlyList<string?> t)
    {
        var best = -1;
        var bestDistance = NoMatchDistance;
        for (var i = 0; i < t.Count; i++)
        {
            var distance = s.LevenshteinDistance(t[i]);
            if (distance >= bestDistance) continue;

            best = i;
            bestDistance = distance;
        }

        return best;
    }

    private sealed class BadPatterns : HashSet<string>;
}
