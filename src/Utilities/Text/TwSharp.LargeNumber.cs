/*
 * Maps named powers of one thousand to short suffixes by using the enum value, less one, as an
 * index into Abbreviations.
 */
namespace Tarnwick.Utils;

public static partial class TwSharp
{
    public const int MAX_NUMBER_INDEX = 40;

    /// <summary>
    /// In enum order, and case matters: "t" is Trillion, "T" is Tredecillion. A further name needs
    /// its entry at the matching place.
    /// </summary>
    private static readonly string[] Abbreviations =
    [
        "K", "M", "B", "t", "q", "Q", "s", "S", "o", "n",
        "d", "U", "D", "T", "Qt", "Qd", "Sd", "St", "O", "N",
        "v", "c", "Dd", "Td", "Qv", "Iv", "Sv", "Pv", "Ov", "Nv",
        "Tv", "Uv", "Dv", "TT", "QT", "IT", "ST", "PT", "OT", "NT",
    ];

    /// <summary>The named powers of one thousand.</summary>
    public enum LargeNumber
    {
        Thousand = 1, Million, Billion, Trillion, Quadrillion,
        Quintillion, Sextillion, Septillion, Octillion, Nonillion,
        Decillion, Undecillion, Duodecillion, Tredecillion, Quattuordecillion,
        Quindecillion, Sexdecillion, Septendecillion, Octodecillion, Novemdecillion,
        Vigintillion, Unvigintillion, Duovigintillion, Trevigintillion, Quattuorvigintillion,
        Quinvigintillion, Sexvigintillion, Septenvigintillion, Octovigintillion, Novemvigintillion,
        Trigintillion, Untrigintillion, Duotrigintillion, Tretrigintillion, Quattuortrigintillion,
        Quintrigintillion, Sextrigintillion, Septentrigintillion, Octotrigintillion, Novemtrigintillion,
        /// <summary>
        /// Unlike the values above, these two are exponents of ten, and they lie beyond the table.
        /// </summary>
        Googol = 100,
        Centillion = 303,
    }

    /// <summary>
    /// Million is 2 and reads index 1, "M"; the two names beyond the table need their own cases.
    /// </summary>
    public static string GetAbbreviation(this LargeNumber number) => number switch
    {
        LargeNumber.Googol => "Go",
        LargeNumber.Centillion => "Ce",
        _ => Abbreviations.TryGet((int)number - 1) ?? "??",
    };
}
