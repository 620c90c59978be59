namespace Game.App.Formatting;

/// <summary>The character's mood, by thirds of the happiness gauge.</summary>
public enum HappinessType { None, Happy, Normal, Sad }

/// <summary>The bands of screen density, from medium to the highest.</summary>
public enum ScreenDpi { m, h, xh, xxh, xxxh }

/// <summary>The game's own texts for amounts and countdowns, and its per-hour arithmetic.</summary>
public static class OxaUtils
{
    public static string ToShortOxaString(this double value) => NotationConverter.FormatNumber(value);

    public static string ToShortOxaString(this float value) => NotationConverter.FormatNumber(value);

    /// <summary>The two largest units, such as "02h 05m"; a unit that is zero is left out unless asked for.</summary>
    public static string ToOxaString(this TimeSpan span, bool showZeroNum = false)
    {
        if (span == TimeSpan.MaxValue) return "infinite";
        if (span.Days > 0) return Pair(span.Days, Const.Units.Time.DAYS, span.Hours, Const.Units.Time.HOURS);
        if (span.Hours > 0) return Pair(span.Hours, Const.Units.Time.HOURS, span.Minutes, Const.Units.Time.MINUTES);
        if (span.Minutes > 0) return Pair(span.Minutes, Const.Units.Time.MINUTES, span.Seconds, Const.Units.Time.SECONDS);
        // Whatever is left of the last second still reads as one.
        if (span >= TimeSpan.Zero) return Unit(Math.Max(span.Seconds, 1), Const.Units.Time.SECONDS);
        return showZeroNum ? Unit(0, Const.Units.Time.SECONDS) : "";

        string Pair(int first, LocalizationConst firstUnit, int second, LocalizationConst secondUnit) =>
            second > 0 || showZeroNum ? $"{Unit(first, firstUnit)} {Unit(second, secondUnit)}" : Unit(first, firstUnit);

        static string Unit(int value, LocalizationConst unit) => $"{value:00}{unit.Text}";
    }

    public static double ValuePerHour(this double tickValue) => tickValue * Const.Values.CYCLES_PER_HOUR;

    public static double ValuePerHour(this BoosterStateBase? booster) => ValuePerHour(booster?.Value ?? 0);

    public static double ValuePerHour(this BoosterPrototype? booster) => ValuePerHour(booster?.Value ?? 0);

    /// <summary>By the real length of a cycle, where the other forms count 720 cycles an hour.</summary>
    public static double ValuePerHour(this double tickValue, ResourceService resources) => TickPerHour(resources) * tickValue;

    public static float TickPerHour(ResourceService resources) =>
        resources.Get(Const.Settings.SecondsRealTimeInCycle) is not 0 and int seconds ? TimeSpan.SecondsPerHour / seconds : 0;

    public static double FlatReward(this BoosterPrototype? booster) => booster.ValuePerHour() * (booster?.FlatValueFraction ?? 0);

    public static HappinessType GetHappinessType(float happinessProgress) => happinessProgress switch
    {
        < 0.34f => HappinessType.Sad,
        < 0.67f => HappinessType.Normal,
        _ => HappinessType.Happy,
    };

    /// <summary>A desktop window has no reading of its density, which counts as the highest.</summary>
    public static ScreenDpi GetDpiRange() => GetDpiRange(0);

    public static ScreenDpi GetDpiRange(float dpi) => dpi switch
    {
        < 1 or >= 480 => ScreenDpi.xxxh,
        > 320 => ScreenDpi.xxh,
        > 240 => ScreenDpi.xh,
        > 160 => ScreenDpi.h,
        _ => ScreenDpi.m,
    };
}
