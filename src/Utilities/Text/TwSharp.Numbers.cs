/*
 * Turns numbers into short texts such as "1.23 K". ToReadableString rounds the absolute value to a
 * few digits and a power of ten, then writes sign, figure and unit one after another into a stack
 * buffer. Rounding has to come before the unit is chosen, because it can carry into the next
 * thousand: 999.6 becomes "1 K", not "1000".
 */
using System.Globalization;

namespace Tarnwick.Utils;

public static partial class TwSharp
{
    public const string NonBreakableString = "\u00A0";

    /// <summary>
    /// Has to match the format "E14", which writes one digit before the point and 14 after it.
    /// </summary>
    private const int ReliableDigits = 15;
    private const int AlphabetLength = 26;

    public static string ToReadableString(this int value) => ToReadableString((double)value);

    /// <summary>A short text with a unit: 1234 gives "1.23 K". Halves round away from zero. Allocates only the result.</summary>
    public static string ToReadableString(this double value, int maxNumbers = 3)
    {
        if (!double.IsFinite(value)) return double.IsNaN(value) ? "NaN" : value < 0 ? "-∞" : "∞";

        Span<char> digits = stackalloc char[Math.Clamp(maxNumbers, 1, ReliableDigits)];
        var exponent = RoundToDigits(Math.Abs(value), digits);
        var thousands = Math.Max(exponent, 0) / 3;

        Span<char> text = stackalloc char[ReliableDigits + 8];
        var length = 0;
        if (value < 0) text[length++] = '-';
        length += WriteFigure(digits, exponent - thousands * 3, text[length..]);
        length += WriteUnit(thousands, text[length..]);
        // A small negative number such as -0.001 loses its digits but not its sign.
        return text[..length] is "-0" ? "0" : new string(text[..length]);
    }

    /// <summary>Rounds to decimal places, and halves to the even neighbour.</summary>
    public static float RoundTo(this float val, int digits) => (float)Math.Round(val, digits);

    // Rounds the decimal digits, because logarithms and division would turn 1.005 and 1e15 into slightly smaller numbers.
    private static int RoundToDigits(double magnitude, Span<char> digits)
    {
        Span<char> scientific = stackalloc char[ReliableDigits + 8];
        magnitude.TryFormat(scientific, out var length, "E14", CultureInfo.InvariantCulture);
        // Skips the 15 digits, the point and the 'E', so that "+003" remains.
        var exponent = int.Parse(scientific[(ReliableDigits + 2)..length], CultureInfo.InvariantCulture);

        // Moves the first digit over the point, which makes the 15 digits contiguous.
        scientific[1] = scientific[0];
        var exact = scientific.Slice(1, ReliableDigits);
        exact[..digits.Length].CopyTo(digits);
        if (digits.Length == ReliableDigits || exact[digits.Length] < '5') return exponent;

        // Carries over trailing nines: 1.996 in three digits becomes 2.00. If all are nines, 999
        // becomes 100 and the exponent grows by one.
        var raised = digits.LastIndexOfAnyExcept('9');
        digits[(raised + 1)..].Fill('0');
        digits[Math.Max(raised, 0)]++;
        return raised < 0 ? exponent + 1 : exponent;
    }

    // The leading zeros of a fraction use up places too, so tiny values become "0".
    private static int WriteFigure(ReadOnlySpan<char> digits, int exponent, Span<char> text)
    {
        var highestPlace = Math.Max(exponent, 0);
        var lowestPlace = Math.Min(highestPlace - digits.Length + 1, 0);
        var length = 0;
        for (var place = highestPlace; place >= lowestPlace; place--)
        {
            var index = exponent - place;
            text[length++] = index >= 0 && index < digits.Length ? digits[index] : '0';
            if (place == 0) text[length++] = '.';
        }

        // The point stops the first trim, so "300." keeps its zeros and gives "300".
        return text[..length].TrimEnd('0').TrimEnd('.').Length;
    }

    private static int WriteUnit(int thousands, Span<char> text)
    {
        if (thousands == 0) return 0;

        var beyondNames = thousands - MAX_NUMBER_INDEX;
        // Counts in base 26 from "aa": 1 gives "ab" and 26 gives "ba".
        ReadOnlySpan<char> letters = [(char)('a' + beyondNames / AlphabetLength), (char)('a' + beyondNames % AlphabetLength)];
        var unit = beyondNames < 0 ? ((LargeNumber)thousands).GetAbbreviation() : letters;
        NonBreakableString.CopyTo(text);
        unit.CopyTo(text[1..]);
        return unit.Length + 1;
    }
}
