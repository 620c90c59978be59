/*
 * Draws text fields for whole and fractional numbers. The labelled overloads write their label
 * first and then call the plain ones, which end in EditNumber. That method shows the value as
 * ToNumberText formats it and reads the user's text with TryParseNumber; a text that is refused
 * leaves the value as it was. Both conversions use the invariant culture, so they agree on the
 * decimal point.
 */
using System.Globalization;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int ADD_SUBTRACT_BUTTON_SIZE = 20;
    private const float LabelFraction = 0.33f;
    private const int MostWithAllDigits = 100_000;

    public static ChangesToken Edit(ref int val, int width = PLAYTIME_GUI_WIDTH) => EditNumber(ref val, width, out _);

    public static ChangesToken Edit(this TextLabel label, ref int val, int valueWidth = PLAYTIME_GUI_WIDTH)
    {
        label.TryWrite();
        return Edit(ref val, valueWidth);
    }

    public static ChangesToken Edit(ref long val, int width = PLAYTIME_GUI_WIDTH) => EditNumber(ref val, width, out _);

    public static ChangesToken Edit(this TextLabel label, ref long val)
    {
        label.TryWrite();
        return Edit(ref val);
    }

    public static ChangesToken Edit(ref uint val, int width = PLAYTIME_GUI_WIDTH) => EditNumber(ref val, width, out _);

    public static ChangesToken Edit(this TextLabel label, ref uint val)
    {
        label.TryWrite();
        return Edit(ref val);
    }

    public static ChangesToken Edit(ref float val, int width = PLAYTIME_GUI_WIDTH) => EditNumber(ref val, width, out _);

    public static ChangesToken Edit(this TextLabel label, ref float val)
    {
        label.TryWrite();
        return Edit(ref val);
    }

    /// <summary>Unlike the other fields it reports no change while the text is not a number.</summary>
    public static ChangesToken Edit(ref double val)
    {
        // After a lone minus sign, EditNumber keeps val and sets isRefused, so the caller hears of
        // a change only once the text can be read.
        var token = EditNumber(ref val, PLAYTIME_GUI_WIDTH, out var isRefused);
        return isRefused ? ChangesToken.False : token;
    }

    /// <summary>
    /// With a width, a refused text still returns the field's token, so a reported change need not
    /// mean a new val.
    /// </summary>
    public static ChangesToken Edit(ref double val, int width) => EditNumber(ref val, width, out _);

    public static ChangesToken Edit(this TextLabel label, ref double val)
    {
        label.TryWrite();
        return Edit(ref val);
    }

    public static ChangesToken Edit(this TextLabel label, ref double val, int valueWidth)
    {
        label.TryWrite();
        return Edit(ref val, valueWidth);
    }

    /// <summary>A whole number with buttons that lower and raise it.</summary>
    public static ChangesToken Edit_WithButtons(ref int value, int valueWidth = PLAYTIME_GUI_WIDTH)
    {
        // Tracking must start before the field is drawn, because the results of the field and the
        // two buttons are not returned one by one.
        var changes = ChangeTrackStart();
        Edit(ref value, valueWidth);
        if (Icon.Subtract.Click(ADD_SUBTRACT_BUTTON_SIZE).UnfocusOnChange()) value--;
        if (Icon.Add.Click(ADD_SUBTRACT_BUTTON_SIZE).UnfocusOnChange()) value++;
        return changes;
    }

    public static ChangesToken Edit_WithButtons(this TextLabel label, ref int value, int valueWidth = PLAYTIME_GUI_WIDTH)
    {
        label.TryWrite();
        return Edit_WithButtons(ref value, valueWidth);
    }

    /// <summary>
    /// Numbers are shown and read with a point, whatever the language. Fractions are rounded, so that 0.1 + 0.2 shows as 0.3.
    /// </summary>
    internal static string ToNumberText<T>(T value) where T : INumberBase<T> => value switch
    {
        // Below 100,000 a float shows up to 7 significant digits and a double up to 8. From there
        // on a double is rounded to two decimals: 123456.789 becomes 123456.79. Small numbers can
        // come out as 1E-05, which TryParseNumber reads back.
        float number => number.ToString(MathF.Abs(number) < MostWithAllDigits ? "G7" : null, CultureInfo.InvariantCulture),
        double number when Math.Abs(number) < MostWithAllDigits => number.ToString("G8", CultureInfo.InvariantCulture),
        double number => Math.Round(number, 2).ToString(CultureInfo.InvariantCulture),
        _ => value.ToString(null, CultureInfo.InvariantCulture),
    };

    internal static bool TryParseNumber<T>(string? text, out T number) where T : INumberBase<T>
    {
        // Unsigned numbers are read as signed ones: -1 gives the largest.
        if (typeof(T) == typeof(uint))
        {
            // On failure signed is 0, and so is number, so callers must go by the returned flag.
            var isSigned = int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var signed);
            number = T.CreateTruncating(signed);
            return isSigned;
        }

        // Whole types refuse 1.5 and 1e3, which float and double accept.
        var style = typeof(T) == typeof(float) || typeof(T) == typeof(double) ? NumberStyles.Float : NumberStyles.Integer;
        // For a float, TryParse succeeds on NaN and turns 1e50 into infinity. IsFinite refuses
        // both, so they do not reach the edited value.
        return T.TryParse(text, style, CultureInfo.InvariantCulture, out number!) && T.IsFinite(number);
    }

    private static ChangesToken EditNumber<T>(ref T val, int width, out bool isRefused) where T : INumberBase<T>
    {
        _START();
        var text = Gui.TextField(ToNumberText(val), Gui.MaxWidth(width));
        var token = _END(out var isOwn);
        isRefused = false;
        // Returning before the text is parsed keeps the rounding for display out of val: a double
        // of 0.123456789 shows as 0.12345679 but keeps its digits until the user edits it.
        if (!isOwn) return token;

        isRefused = !TryParseNumber<T>(text, out var number);
        if (!isRefused) val = number;
        return token;
    }
}
