/*
 * Turns durations into text in two styles. The SecondsToReadableString overloads convert to ticks
 * and end in TicksToReadableString, which prints the whole duration in each of two units.
 * ToShortDisplayString instead splits a TimeSpan into whole units through LargestUnits. Decimal
 * figures use the invariant culture, so their separator is a point everywhere.
 */
using System.Globalization;

namespace Tarnwick.Utils;

public static partial class TwSharp
{
    private const double SmallestFigure = 0.01;
    /// <summary>
    /// 365.25 days, kept in whole ticks by adding a quarter of a day.
    /// </summary>
    private const long TicksPerYear = TimeSpan.TicksPerDay * 365 + TimeSpan.TicksPerDay / 4;

    /// <summary>
    /// Must run from large to small: LargestUnits stops at the first unit that fits and takes the
    /// next one as the second.
    /// </summary>
    private static readonly (long Ticks, string Suffix)[] ShortUnits =
    [
        (TicksPerYear, "y"),
        (TimeSpan.TicksPerDay, "d"),
        (TimeSpan.TicksPerHour, "h"),
        (TimeSpan.TicksPerMinute, "m"),
        (TimeSpan.TicksPerSecond, "s"),
        (TimeSpan.TicksPerMillisecond, "ms"),
    ];

    public static string SecondsToReadableString(this int seconds) => SecondsToReadableString((double)seconds);

    public static string SecondsToReadableString(this long seconds) => SecondsToReadableString((double)seconds);

    public static string SecondsToReadableString(this float seconds) => SecondsToReadableString((double)seconds);

    public static string SecondsToReadableString(this double seconds) => TicksToReadableString(seconds * TimeSpan.TicksPerSecond);

    /// <summary>A duration in a unit and, in brackets, the next smaller one: "0.50 min (30.00 seconds)".</summary>
    public static string TicksToReadableString(this double totalTicks)
    {
        return Math.Abs(totalTicks) switch
        {
            < TimeSpan.TicksPerMillisecond => $"{In(TimeSpan.TicksPerMillisecond)} ms ({TwoDecimals(totalTicks)} ticks)",
            < TimeSpan.TicksPerSecond => $"{In(TimeSpan.TicksPerSecond)} s ({In(TimeSpan.TicksPerMillisecond)} miliseconds)",
            < TimeSpan.TicksPerMinute => $"{In(TimeSpan.TicksPerMinute)} min ({In(TimeSpan.TicksPerSecond)} seconds)",
            < TimeSpan.TicksPerHour => $"{In(TimeSpan.TicksPerHour)} hours ({In(TimeSpan.TicksPerMinute)} minutes)",
            _ => $"{In(TimeSpan.TicksPerDay)} days ({In(TimeSpan.TicksPerHour)} hours)",
        };

        // The floor keeps a tiny duration from showing as 0.00, and the sign is put back after it:
        // zero ticks give "0.01 ms (0.00 ticks)", minus 15 seconds "-0.25 min (-15.00 seconds)".
        string In(long unit) => TwoDecimals(Math.Max(Math.Abs(totalTicks) / unit, SmallestFigure) * (totalTicks < 0 ? -1 : 1));

        static string TwoDecimals(double figure) => figure.ToString("0.00", CultureInfo.InvariantCulture);
    }

    /// <summary>A time span in its one or two largest units: "2d, 5h".</summary>
    public static string ToShortDisplayString(this TimeSpan span) => span.Ticks switch
    {
        0 => "zero",
        long.MaxValue => "infinite",
        long.MinValue => "-infinite",
        < 0 => "-" + LargestUnits(-span.Ticks),
        _ => LargestUnits(span.Ticks),
    };

    /// <summary>
    /// Expects positive ticks. 90 minutes give "1h, 30m", but an hour and five seconds give just
    /// "1h", because only the directly following unit is looked at.
    /// </summary>
    private static string LargestUnits(long ticks)
    {
        for (var i = 0; i < ShortUnits.Length; i++)
        {
            var (whole, rest) = Math.DivRem(ticks, ShortUnits[i].Ticks);
            if (whole == 0) continue;

            var second = i + 1 < ShortUnits.Length ? rest / ShortUnits[i + 1].Ticks : 0;
            return second == 0 ? $"{whole}{ShortUnits[i].Suffix}" : $"{whole}{ShortUnits[i].Suffix}, {second}{ShortUnits[i + 1].Suffix}";
        }

        // Less than one millisecond fits no unit.
        return $"{ticks}ticks";
    }
}
