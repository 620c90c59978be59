using System.Globalization;

namespace Game.Data.Tables;

/// <summary>Reads the loose values of table rows.</summary>
internal static class TableValue
{
    /// <summary>Rounded to a whole number of any size: what an investment pays grows with the player's balance.</summary>
    public static double Whole(object? value) => value is double number ? Math.Round(number) : value.ConvertTo().Long();

    /// <summary>A number, or a text that is one; unlike the tolerant conversion it throws for any other text.</summary>
    public static double Real(object? value) => Convert.ToDouble(value, CultureInfo.InvariantCulture);

    public static string Text(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>What <paramref name="read"/> gives; when it cannot convert, that is logged and the fallback is used.</summary>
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
