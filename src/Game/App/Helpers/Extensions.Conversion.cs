using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Game.App.Helpers;

/// <summary>Small extension methods for the whole game. Those in this file convert texts and untyped values.</summary>
public static partial class Extensions
{
    public static NumberFormatInfo DoubleFloatNumberFormat { get; } = NumberFormatInfo.ReadOnly(new() { CurrencySymbol = "$" });

    /// <summary>Reads a value of a balance table as a number, whether it was written as a number or as text.</summary>
    public static ConvertToken ConvertTo(this object? value) => new(value);

    public readonly struct ConvertToken(object? value)
    {
        /// <summary>Returns 0 for a text that is not a number.</summary>
        public double Double()
        {
            if (value is not string text) return Convert.ToDouble(value, CultureInfo.InvariantCulture);
            return text.TryReadDecimal(out var number) ? number : text.ToDouble();
        }

        public int Int() => Convert.ToInt32(value, CultureInfo.InvariantCulture);

        public long Long() => Convert.ToInt64(value, CultureInfo.InvariantCulture);

        public byte[] ToByteArray() => Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(value));
    }

    /// <summary>Reads JSON without type names: <typeparamref name="T"/> alone decides which class is created.</summary>
    public static T? ToObject<T>(this byte[] bytes) => JsonConvert.DeserializeObject<T>(Encoding.UTF8.GetString(bytes));

    /// <summary>Reads a number whose decimal separator is "." or ",", regardless of the current culture.</summary>
    public static bool TryReadDecimal(this string text, out double number) =>
        double.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out number) && double.IsFinite(number);

    public static double ToDouble(this string? text) =>
        double.TryParse(text, NumberStyles.Any, DoubleFloatNumberFormat, out var number) && double.IsFinite(number) ? number : 0;

    public static float ToFloat(this string? text) => (float)text.ToDouble();

    public static int ToInt(this string? text) => text.AsInt(0);

    public static int AsInt(this string? text, int fallback) => int.TryParse(text, out var number) ? number : fallback;

    public static float AsFloat(this string? text, float fallback) => (float)text.AsDouble(fallback);

    public static double AsDouble(this string? text, double fallback) =>
        double.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var number) ? number : fallback;

    public static bool AsBool(this string? text, bool fallback)
    {
        if (bool.TryParse(text, out var flag)) return flag;
        return int.TryParse(text, out var number) ? number != 0 : fallback;
    }

    public static string NonNull(this string? text) => text ?? "";

    public static bool IsNonEmpty([NotNullWhen(true)] this string? text) => !string.IsNullOrEmpty(text);

    public static bool HasPlaceholder(this string text) => Placeholder().IsMatch(text);

    public static uint ToJenkins(this string text) => Utils.JenkinsOneAtATimeHash(text);

    public static bool IsWhole(this float value) => Utils.IsWholeNumber(value);

    [GeneratedRegex(@"\{\d+\}")]
    internal static partial Regex Placeholder();
}
