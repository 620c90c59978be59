using System.Globalization;

namespace Game.Data.Tables;

/// <summary>Converts the untyped values of table rows.</summary>
internal static class TableValue
{
    /// <summary>Rounds to a whole number, which is a double because investment rewards can exceed the range of long.</summary>
    public static double Whole(object? value) => value is double number ? Math.Round(number) : value.ConvertTo().Long();

    /// <summary>Converts a number or a numeric text. Unlike <see cref="Extensions.ConvertTo"/> it throws for any other text.</summary>
    public static double Real(object? value)
    {
        var number = Convert.ToDouble(value, CultureInfo.InvariantCulture);
        return double.IsFinite(number) ? number : throw new FormatException($"'{value}' is not a number.");
    }

    /// <summary>Whether the value is a number. Tables exported from the spreadsheet write numbers as texts.</summary>
    public static bool IsNumber(object? value, out double number) => Text(value).TryReadDecimal(out number);

    public static string Text(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>Returns the result of <paramref name="read"/>; logs a failed conversion and returns the fallback.</summary>
    public static T OrLog<T>(Func<T> read, T fallback, string? error = null)
    {
        try
        {
            return read();
        }
        catch (Exception exception) when (exception is FormatException or InvalidCastException or OverflowException or ArgumentException)
        {
            if (error is null) Log.Exception(exception);
            else Log.Error(error);
            return fallback;
        }
    }
}
