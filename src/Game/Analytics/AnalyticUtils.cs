/*
 * Turns durations into range texts, and small numbers into ordinal words. A duration gets the text
 * of the first mark whose limit lies above it, so Marks must stay in ascending order.
 */
using System.Globalization;

namespace Game.Analytics;

/// <summary>Converts values to the coarse texts that event parameters use.</summary>
public static class AnalyticUtils
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    /// <summary>
    /// Limits are in seconds and exclusive: 59 gives "0-60 sec", while 60 and 90 give "1-5 min".
    /// </summary>
    private static readonly (int Below, string Text)[] Marks =
    [
        (Minute, "0-60 sec"), (5 * Minute, "1-5 min"), (30 * Minute, "5-30 min"), (Hour, "30-60 min"), (2 * Hour, "1-2 h"),
        (5 * Hour, "2-5 h"), (10 * Hour, "5-10 h"), (16 * Hour, "10-16 h"), (Day, "16-24 h"), (36 * Hour, "24-36 h"),
        (2 * Day, "36-48 h"), (3 * Day, "48-72 h"), (4 * Day, "72-96 h"), (6 * Day, "4-6 d"), (11 * Day, "7-11 d"),
    ];

    private static readonly string[] Ordinals =
        ["First", "Second", "Third", "Fourth", "Fifth", "Sixth", "Seventh", "Eighth", "Ninth", "Tenth"];

    public static string ToTextMark(long seconds) => MarkOf(Math.Max(0, seconds));

    public static string ToTextMark(TimeSpan span) => MarkOf(span.TotalSeconds);

    public static string ToOrdinalNumber(int number) =>
        number is >= 1 and <= 10 ? Ordinals[number - 1] : number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// If no mark fits, FirstOrDefault returns a tuple with a null text, which becomes "&gt; 1 w".
    /// This happens from 11 days upwards.
    /// </summary>
    private static string MarkOf(double seconds) => Marks.FirstOrDefault(mark => seconds >= 0 && seconds < mark.Below).Text ?? "> 1 w";
}
