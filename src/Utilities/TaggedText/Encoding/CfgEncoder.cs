/*
 * Builds the text by appending to one StringBuilder; the typed Add overloads end in Add_String,
 * which does the appending. Simple values become culture-independent text, while structs and
 * objects are first written into an encoder of their own, whose text becomes the data of the
 * entry. The methods return the same encoder, so calls chain, and their order is the order of the
 * entries.
 */
using System.Globalization;
using System.Text;

namespace Tarnwick.Utils;

/// <summary>Writes tagged text: entries of the form <c>tag|length|data|</c>, whose data may be a tagged text again.</summary>
public sealed partial class CfgEncoder
{
    public const char Splitter = '|';
    public const string NullTag = "null";
    public const string ListElementTag = "e";
    /// <summary>
    /// Stands in place of a class index when the element's class is not in the list. It does not
    /// parse as a number, so CfgData.Decode looks up index -1.
    /// </summary>
    public const string UnrecognizedTag = "_urec";
    public const string IsTrueTag = "y";
    public const string IsFalseTag = "n";

    internal const string LengthTag = "len";

    private readonly StringBuilder _builder = new();

    public delegate CfgEncoder? EncodeDelegate();

    public CfgData CfgData => new(ToString());

    public override string ToString() => _builder.ToString();

    /// <summary>
    /// The reader ends a tag at its first bar, so the caller passes a tag that is not empty and
    /// holds no bar. Data may hold bars, as it is read by its length: "x|y" under "a" gives
    /// a|3|x|y|. Null data is written like empty text and reads back as empty.
    /// </summary>
    public CfgEncoder Add_String(string tag, string? data)
    {
        _builder.AppendSplit(tag).AppendSplit(Decimal(data?.Length ?? 0)).AppendSplit(data);
        return this;
    }

    public CfgEncoder Add_Bool(string tag, bool val) => Add_String(tag, val ? IsTrueTag : IsFalseTag);

    public CfgEncoder Add(string tag, int val) => Add_String(tag, Decimal(val));

    public CfgEncoder Add(string tag, uint val) => Add_String(tag, Decimal(val));

    /// <summary>
    /// The test for 0 also turns negative zero into "0". G7 keeps seven significant digits and may
    /// give an exponent: 1234567890 becomes 1.234568E+09.
    /// </summary>
    public CfgEncoder Add(string tag, float val) => Add_String(tag, val == 0 ? "0" : val.ToString("G7", CultureInfo.InvariantCulture));

    public CfgEncoder Add(string tag, float val, int precision) => Add(tag, val.RoundTo(precision));

    public CfgEncoder Add(string tag, Vector2 val) => Add(tag, val.Encode());

    public CfgEncoder Add(string tag, Vector2 val, int precision) => Add(tag, val.Encode(precision));

    public CfgEncoder Add(string tag, Vector3 val) => Add(tag, val.Encode());

    public CfgEncoder Add(string tag, Vector3 val, int precision) => Add(tag, val.Encode(precision));

    public CfgEncoder Add(string tag, Vector4 val) => Add(tag, val.Encode());

    public CfgEncoder Add(string tag, Quaternion val) => Add(tag, val.Encode());

    public CfgEncoder Add(string tag, Color val) => Add(tag, val.Encode());

    public CfgEncoder Add(string tag, Rect val) => Add(tag, val.Encode());

    public CfgEncoder Add(string tag, Matrix4x4 val) => Add(tag, val.Encode());

    public CfgEncoder Add(string tag, BoneWeight val) => Add(tag, val.Encode());

    public CfgEncoder Add(string tag, GameObject transform, bool local = true) => Add(tag, transform.EncodeTransform(local));

    public CfgEncoder Add(string tag, CfgData data) => Add_String(tag, data.ToString());

    /// <summary>
    /// Null adds nothing, but an empty encoder adds tag|0||, so a reader can tell absent from
    /// empty.
    /// </summary>
    public CfgEncoder Add(string tag, CfgEncoder? nested) => nested is null ? this : Add_String(tag, nested.ToString());

    public CfgEncoder Add(string tag, EncodeDelegate? encode) => Add(tag, encode?.Invoke());

    public CfgEncoder Add(string tag, ICfg? other) => other.IsMissing() ? this : Add(tag, other.Encode());

    /// <summary>Writes the object, or the component behind it, if that can be encoded.</summary>
    public CfgEncoder TryAdd(string tag, object? obj) => Add(tag, obj.TryGetInterfaceFrom<ICfg>());

    /// <summary>
    /// The parameter is long so that int and uint both fit without loss.
    /// </summary>
    internal static string Decimal(long number) => number.ToString(CultureInfo.InvariantCulture);
}
