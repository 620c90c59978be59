/*
 * Adds an entry only when the value differs from a default such as zero, empty, true or white,
 * which keeps the text short. Each method tests the value and then either calls a method that
 * writes it or returns the encoder unchanged, so calls can be chained. The object that is decoded
 * must already hold the same default, because a skipped value leaves no trace in the text.
 */
namespace Tarnwick.Utils;

public sealed partial class CfgEncoder
{
    /// <summary>
    /// About 1.4e-43, so in effect only zero falls below it.
    /// </summary>
    private const float SmallestWritten = float.Epsilon * 100;

    public CfgEncoder Add_IfNotEmpty(string tag, string? val) => val.IsNullOrEmpty() ? this : Add_String(tag, val);

    public CfgEncoder Add_IfNotEmpty(string tag, List<string>? list) => list.IsNullOrEmpty() ? this : Add(tag, list);

    public CfgEncoder Add_IfNotEmpty(string tag, List<int>? list) => list.IsNullOrEmpty() ? this : Add(tag, list);

    public CfgEncoder Add_IfNotEmpty(string tag, List<uint>? list) => list.IsNullOrEmpty() ? this : Add(tag, list);

    public CfgEncoder Add_IfNotEmpty<T>(string tag, List<T>? list) where T : ICfg? => list.IsNullOrEmpty() ? this : Add(tag, list);

    /// <summary>
    /// An inner list that is null or empty gets no entry, so there can be fewer entries than lists.
    /// </summary>
    public CfgEncoder Add_IfNotEmpty<T>(string tag, List<List<T>>? lists) where T : ICfg? =>
        lists.IsNullOrEmpty() ? this : AddList(tag, lists, (to, list) => to.Add_IfNotEmpty(ListElementTag, list));

    public CfgEncoder Add_IfNotEmpty(string tag, Dictionary<int, string>? dic) => dic.IsNullOrEmpty() ? this : Add(tag, dic);

    public CfgEncoder Add_IfNotEmpty(string tag, Dictionary<string, string>? dic) => dic.IsNullOrEmpty() ? this : Add(tag, dic);

    public CfgEncoder Add_IfNotEmpty(string tag, Dictionary<string, CfgData>? dic) => dic.IsNullOrEmpty() ? this : Add(tag, dic);

    public CfgEncoder Add_IfNotZero(string tag, int val) => val == 0 ? this : Add(tag, val);

    /// <summary>
    /// A value equal to the precision is skipped as well: with 0.5, the value -0.5 is left out and
    /// -0.6 is written.
    /// </summary>
    public CfgEncoder Add_IfNotZero(string tag, float val, float precision) => precision < Math.Abs(val) ? Add(tag, val) : this;

    public CfgEncoder Add_IfNotZero(string tag, Vector2 val) => val.Length() > 0 ? Add(tag, val) : this;

    public CfgEncoder Add_IfNotZero(string tag, Vector3 val) => val.Length() > 0 ? Add(tag, val) : this;

    public CfgEncoder Add_IfNotZero(string tag, Vector4 val) => val.Length() > 0 ? Add(tag, val) : this;

    /// <summary>
    /// Zero is written, so a missing entry can stand for a negative value such as the index -1.
    /// </summary>
    public CfgEncoder Add_IfNotNegative(string tag, int val) => val < 0 ? this : Add(tag, val);

    public CfgEncoder Add_IfTrue(string tag, bool val) => val ? Add_Bool(tag, true) : this;

    /// <summary>
    /// A missing entry means true here, so the reader has to start from true.
    /// </summary>
    public CfgEncoder Add_IfFalse(string tag, bool val) => val ? this : Add_Bool(tag, false);

    public CfgEncoder Add_IfNotOne(string tag, Vector2 val) => val == Vector2.One ? this : Add(tag, val);

    public CfgEncoder Add_IfNotOne(string tag, Vector3 val) => val == Vector3.One ? this : Add(tag, val);

    public CfgEncoder Add_IfNotOne(string tag, Vector4 val) => val == Vector4.One ? this : Add(tag, val);

    public CfgEncoder Add_IfNotBlack(string tag, Color val) => TwMath.SameColor(val, Color.Black) ? this : Add(tag, val);

    public CfgEncoder Add_IfNotWhite(string tag, Color val) => TwMath.SameColor(val, Color.White) ? this : Add(tag, val);

    /// <summary>
    /// An object that does not implement ICanBeDefaultCfg has no default to compare with and goes
    /// on to Add.
    /// </summary>
    public CfgEncoder Add_IfNotDefault(string tag, ICfg? cfg) => cfg is ICanBeDefaultCfg { IsDefault: true } ? this : Add(tag, cfg);

    /// <summary>
    /// The test comes before the rounding, so 0.0000004 is written as 0. To have it skipped, round
    /// first, as Components in EncodeExtensions does. NaN fails the comparison and is skipped.
    /// </summary>
    public CfgEncoder Add_IfNotEpsilon(string tag, float val) => Math.Abs(val) > SmallestWritten ? Add(tag, val.RoundTo6Dec()) : this;
}
