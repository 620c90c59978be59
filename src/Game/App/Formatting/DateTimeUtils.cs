/*
 * Formats time spans as timer texts, converts between dates and Unix seconds, and computes the
 * flicker of an expiring timer. The multi-unit texts share Timer and differ only in unit count,
 * format and separator.
 */
using System.Diagnostics;

namespace Game.App.Formatting;

/// <summary>Timer texts and date conversions.</summary>
public static class DateTimeUtils
{
    public static readonly DateTime startDate = new(1970, 1, 1);

    public static string Day => Const.Units.Time.DAYS.Text;
    public static string Hour => Const.Units.Time.HOURS.Text;
    public static string Minute => Const.Units.Time.MINUTES.Text;
    public static string Second => Const.Units.Time.SECONDS.Text;

    /// <summary>"02 h : 05 m : 10 s"</summary>
    public static string ToFullTimer(this TimeSpan span) => Timer(span, units: 3, "{0:00} {1}", " : ");

    /// <summary>"02 h : 05 m"</summary>
    public static string ToTimer(this TimeSpan span) => Timer(span, units: 2, "{0:00} {1}", " : ");

    /// <summary>"02h:05m"</summary>
    public static string ToTimerWithoutSpaces(this TimeSpan span) => Timer(span, units: 2, "{0:00}{1}", ":");

    /// <summary>"02:05"</summary>
    public static string ToTimerWithoutSymbol(this TimeSpan span) => Timer(span, units: 2, "{0:00}", ":");

    /// <summary>The largest unit alone: "02 h".</summary>
    public static string ToShortTimer(this TimeSpan span)
    {
        // Days are whole, while smaller units keep their fraction for the rounding below: 90
        // minutes is 1.5 hours and shows as 02, but 36 hours shows as 01 day.
        var (value, unit) = span.TotalSeconds switch
        {
            < 0 => (0, Second),
            < TimeSpan.SecondsPerMinute => (span.TotalSeconds, Second),
            < TimeSpan.SecondsPerHour => (span.TotalMinutes, Minute),
            < TimeSpan.SecondsPerDay => (span.TotalHours, Hour),
            _ => (span.Days, Day),
        };
        return $"{Math.Round(value, MidpointRounding.AwayFromZero):00} {unit}";
    }

    public static string ToSuperShortTimer(this TimeSpan span) => span.ToShortTimer();

    /// <summary>
    /// Subtracts without converting time zones, so the time must already be UTC.
    /// </summary>
    public static double GetUnixTime(this DateTime time) => (time - startDate).TotalSeconds;

    public static DateTime UnixTimeStampToDateTime(double seconds) =>
        TimeZoneInfo.ConvertTimeFromUtc(startDate.AddSeconds(seconds), Clock.Zone);

    public static string FormatSplash(this DateTime time) => time.ToString("MM/dd/yyyy");

    /// <summary>
    /// Compares calendar months and ignores days: November to the next February gives -12 + 11 - 2
    /// = -3, so 3.
    /// </summary>
    public static int MonthDifference(this DateTime first, DateTime second) =>
        Math.Abs((first.Year - second.Year) * 12 + first.Month - second.Month);

    /// <summary>The opacity of a timer that flickers faster and faster as it runs out.</summary>
    public static float GetFlickerForTimer(float timeLeft, float flickerStart)
    {
        const float FadeStart = 0.07f;
        if (timeLeft > flickerStart) return 1;
        var left = timeLeft / flickerStart;
        // The negated comparison also catches NaN from 0 / 0, and keeps zero out of the division
        // below.
        if (!(left > 0.001f)) return 0.5f;

        // The sine speeds up as left shrinks; in the last fifth the value flips between 0 and 1
        // each frame.
        var blink = left > 0.2f ? (MathF.Sin(50 / left) + 1) * 0.5f : Time.FrameCount % 2;
        // Dampens the early blinking: at left = 0.5 the opacity stays between 0.5 and 1.
        var opacity = float.Lerp(blink, 1, left);
        // Narrows the swing towards 0.5, the value returned at the end, so the flicker settles
        // without a jump.
        return left > FadeStart ? opacity : float.Lerp(0.5f, opacity, left / FadeStart);
    }

    public static float ToSeconds(this Stopwatch stopwatch) => stopwatch.ElapsedMilliseconds / 1000f;

    private static string Timer(TimeSpan span, int units, string format, string separator)
    {
        if (span < TimeSpan.Zero) span = TimeSpan.Zero;
        (int Value, string Unit)[] parts = [(span.Days, Day), (span.Hours, Hour), (span.Minutes, Minute), (span.Seconds, Second)];
        // Only days and hours can be skipped, so 40 seconds with two units still shows 00 minutes
        // and 40 seconds. Zeros after the first shown unit stay.
        var leadingZeros = parts[..2].TakeWhile(part => part.Value == 0).Count();
        var shown = parts.Skip(leadingZeros).Take(units);
        return string.Join(separator, shown.Select(part => string.Format(format, part.Value, part.Unit)));
    }
}
