using System.Globalization;

namespace Benchmarks;

/// <summary>One measured value.</summary>
/// <param name="Limit">The value should be below this.</param>
internal sealed record Figure(string Name, double Value, string Unit, double? Limit = null)
{
    private const string Mark = "figure";

    public bool IsOver => Value >= Limit;

    /// <summary>Returns null for other lines of output.</summary>
    public static Figure? FromLine(string line) => line.Split('\t') is [Mark, var name, var value, var unit]
        ? new Figure(name, double.Parse(value, CultureInfo.InvariantCulture), unit)
        : null;

    public string ToLine() => FormattableString.Invariant($"{Mark}\t{Name}\t{Value}\t{Unit}");
}
