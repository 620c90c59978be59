/*
 * Holds one value as text and converts it on request. Numbers are parsed straight from the text in
 * the invariant culture; vectors, colours, rectangles, bone weights and matrices are first split
 * by Entries, which runs a CfgDecoder over the text. A component that has no entry reads as zero,
 * which matches the encoder, as it leaves out components near zero.
 */
using System.Globalization;

namespace Tarnwick.Utils;

/// <summary>The data of one entry of a tagged text. For a value that does not parse it returns a default; damaged nesting throws.</summary>
public partial struct CfgData(string? value)
{
    /// <summary>Old texts nest a list's elements under this tag.</summary>
    public const string ListTag = "_lst";

    /// <summary>Old texts describe a list under this tag; readers skip it.</summary>
    public const string ListMetaTag = "_lstMeta";

    // The name of the field is the name in JSON.
    [Stored] private string? _value = value;

    public readonly bool IsEmpty => _value.IsNullOrEmpty();

    public void Clear() => _value = null;

    public readonly override string? ToString() => _value;

    public readonly bool ToBool(string yesTag = CfgEncoder.IsTrueTag) => _value == yesTag;

    /// <summary>
    /// Text that is null, not a number or beyond the range of int gives the default, so
    /// "3000000000" returns defaultValue.
    /// </summary>
    public readonly int ToInt(int defaultValue = 0) =>
        int.TryParse(_value, CultureInfo.InvariantCulture, out var parsed) ? parsed : defaultValue;

    /// <summary>
    /// The current value serves as the default, so text that does not parse leaves the target as it
    /// was.
    /// </summary>
    public readonly void ToInt(ref int target) => target = ToInt(target);

    public readonly uint ToUInt() => uint.TryParse(_value, CultureInfo.InvariantCulture, out var parsed) ? parsed : 0;

    /// <summary>
    /// The Float style accepts an exponent, which the encoder can write, but no group separators:
    /// "1,5" gives 0.
    /// </summary>
    public readonly float ToFloat() =>
        float.TryParse(_value, NumberStyles.Float, CultureInfo.InvariantCulture, out var parsed) ? parsed : 0;

    /// <summary>
    /// Enum.TryParse takes numbers too, so "7" gives the value 7 even if the enum has no member for
    /// it.
    /// </summary>
    public readonly T ToEnum<T>(T defaultValue = default, bool ignoreCase = true) where T : struct, Enum =>
        Enum.TryParse<T>(_value, ignoreCase, out var parsed) ? parsed : defaultValue;

    public readonly Vector2 ToVector2() => Components(EncodeExtensions.VectorTags).AsVector2();

    public readonly Vector3 ToVector3() => Components(EncodeExtensions.VectorTags).AsVector3();

    public readonly Vector4 ToVector4() => Components(EncodeExtensions.VectorTags, reportUnknown: true);

    public readonly Quaternion ToQuaternion() => ToVector4().AsQuaternion();

    public readonly Color ToColor() => Color.From(Components(EncodeExtensions.ColorTags));

    public readonly Rect ToRect() => new(Last("pos").ToVector2(), Last("size").ToVector2());

    public readonly BoneWeight ToBoneWeight() => new(
        Last("i0").ToInt(), Last("i1").ToInt(), Last("i2").ToInt(), Last("i3").ToInt(),
        new Vector4(Last("w0").ToFloat(), Last("w1").ToFloat(), Last("w2").ToFloat(), Last("w3").ToFloat()));

    public readonly Matrix4x4 ToMatrix4X4()
    {
        Matrix4x4 matrix = default;
        foreach (var (tag, data) in Entries())
        {
            // The tag is the row digit followed by the column digit: "12" fills row 1, column 2.
            if (tag is [>= '0' and <= '3', >= '0' and <= '3']) matrix[tag[0].CharToInt(), tag[1].CharToInt()] = data.ToFloat();
            else ReportUnknown(tag);
        }

        return matrix;
    }

    public readonly void ToDelegate(CfgDecoder.DecodeDelegate dec) => new CfgDecoder(this).DecodeTagsFor(dec);

    private static void ReportUnknown(string tag) => Log.Info("Unknown component: " + tag);

    /// <summary>
    /// Damaged text throws while the caller enumerates, not at the call, and each enumeration
    /// starts again from the beginning of the text. Reading the data together with its tag keeps
    /// the alternation that CfgDecoder demands.
    /// </summary>
    private readonly IEnumerable<(string Tag, CfgData Data)> Entries()
    {
        var decoder = new CfgDecoder(this);
        foreach (var tag in decoder) yield return (tag, decoder.GetData());
    }

    /// <summary>
    /// Reads to the end, so of duplicate tags the last one wins. For an absent tag the tuple is the
    /// default, whose null text converts to zeros.
    /// </summary>
    private readonly CfgData Last(string tag) => Entries().LastOrDefault(entry => entry.Tag == tag).Data;

    private readonly Vector4 Components(string tags, bool reportUnknown = false)
    {
        var components = Vector4.Zero;
        foreach (var (tag, data) in Entries())
        {
            // The place of the letter in tags is the index of the component: "b" in "rgba" sets
            // component 2.
            if (tag is [var letter] && tags.Contains(letter)) components[tags.IndexOf(letter)] = data.ToFloat();
            else if (reportUnknown) ReportUnknown(tag);
        }

        return components;
    }
}
