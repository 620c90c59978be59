/*
 * Turns vectors, colours, matrices, transforms and collections into encoders whose entries are the
 * parts of the value. Vectors and colours go through Components, which tags each number with a
 * letter; dictionaries with string keys go through Pairs, which checks the keys. Vector, colour,
 * matrix and weight components near zero are left out, and CfgData reads them back as zero, so the
 * tags written here must agree with the ones it looks for.
 */
using System.Text;

namespace Tarnwick.Utils;

/// <summary>Encodes structs and collections as tagged text.</summary>
public static class EncodeExtensions
{
    /// <summary>
    /// The index of a letter is the index of the component, here and in CfgData, so another order
    /// would swap components in stored texts.
    /// </summary>
    internal const string VectorTags = "xyzw";
    internal const string ColorTags = "rgba";

    private const int ColorDecimals = 3;

    public static StringBuilder AppendSplit(this StringBuilder builder, string? value) => builder.Append(value).Append(CfgEncoder.Splitter);

    /// <summary>
    /// 0.1234567 becomes 123456.7, then 123457, then 0.123457. An exact half goes to the even
    /// neighbour.
    /// </summary>
    public static float RoundTo6Dec(this float val) => MathF.Round(val * 1_000_000f) * 0.000001f;

    /// <summary>
    /// The z and w that are added are 0 and leave no entries: (2, 0.5) gives x|1|2|y|3|0.5|.
    /// </summary>
    public static CfgEncoder Encode(this Vector2 val) => val.AsVector4().Encode();

    public static CfgEncoder Encode(this Vector3 val) => val.AsVector4().Encode();

    public static CfgEncoder Encode(this Quaternion val) => val.AsVector4().Encode();

    public static CfgEncoder Encode(this Vector4 val) => Components(val, VectorTags, RoundTo6Dec);

    public static CfgEncoder Encode(this Vector2 val, int precision) => new Vector3(val, 0).Encode(precision);

    /// <summary>
    /// A precision of more than six decimals has no effect, because Add_IfNotEpsilon rounds to six
    /// afterwards.
    /// </summary>
    public static CfgEncoder Encode(this Vector3 val, int precision) => Components(val.AsVector4(), VectorTags, c => c.RoundTo(precision));

    public static CfgEncoder Encode(this Color val) => Components(val.ToVector(), ColorTags, c => c.RoundTo(ColorDecimals));

    /// <summary>
    /// Both entries are written even for a zero vector, which then has no data.
    /// </summary>
    public static CfgEncoder Encode(this Rect val) => new CfgEncoder().Add("pos", val.Min).Add("size", val.Size);

    public static CfgEncoder Encode(this Matrix4x4 val)
    {
        var encoder = new CfgEncoder();
        for (var row = 0; row < 4; row++)
        {
            // The tag is the row followed by the column, so the identity matrix gives
            // 00|1|1|11|1|1|22|1|1|33|1|1|.
            for (var column = 0; column < 4; column++) encoder.Add_IfNotEpsilon($"{row}{column}", val[row, column]);
        }

        return encoder;
    }

    /// <summary>
    /// Index and weight are left out independently: index 0 with weight 1 gives only w0|1|1|, and
    /// ToBoneWeight fills in 0 for the index.
    /// </summary>
    public static CfgEncoder Encode(this BoneWeight val) => new CfgEncoder()
        .Add_IfNotZero("i0", val.Index0).Add_IfNotEpsilon("w0", val.Weights.X)
        .Add_IfNotZero("i1", val.Index1).Add_IfNotEpsilon("w1", val.Weights.Y)
        .Add_IfNotZero("i2", val.Index2).Add_IfNotEpsilon("w2", val.Weights.Z)
        .Add_IfNotZero("i3", val.Index3).Add_IfNotEpsilon("w3", val.Weights.W);

    /// <summary>Position, scale and rotation of an object.</summary>
    public static CfgEncoder EncodeTransform(this GameObject transform, bool local) => new CfgEncoder()
        .Add_Bool("loc", local)
        .Add("pos", local ? transform.LocalPosition : transform.CanvasPosition)
        .Add("size", new Vector3(transform.Scale, 1))
        .Add("rot", TwMath.RotationAroundZ(local ? transform.Rotation : CanvasRotation(transform)));

    /// <summary>The transform of an object together with its anchoring.</summary>
    public static CfgEncoder Encode(this GameObject rect, bool local) => new CfgEncoder()
        .Add("tfBase", rect, local)
        .Add("aPos", rect.Position)
        .Add("aPos3D", rect.Position)
        .Add("aMax", rect.Place.AnchorMax)
        .Add("aMin", rect.Place.AnchorMin)
        .Add("ofMax", rect.Place.OffsetMax)
        .Add("ofMin", rect.Place.OffsetMin)
        .Add("pvt", rect.Place.Pivot)
        .Add("deSize", rect.Place.Size);

    public static CfgEncoder Encode<T>(this T[]? array) where T : ICfg?
    {
        var encoder = new CfgEncoder();
        // A null array and an empty one both give no entries, not even the length.
        if (array.IsNullOrEmpty()) return encoder;

        encoder.Add(CfgEncoder.LengthTag, array.Length);
        foreach (var element in array) encoder.AddElement(CfgEncoder.ListElementTag, element);
        return encoder;
    }

    /// <summary>
    /// A missing value leaves no pair, as Add skips it, whereas a null string in the next overload
    /// is written as empty text.
    /// </summary>
    public static CfgEncoder Encode<T>(this Dictionary<string, T>? dic) where T : ICfg =>
        Pairs(dic, (to, key, value) => to.Add(key, value));

    public static CfgEncoder Encode(this Dictionary<string, string>? dic) => Pairs(dic, (to, key, value) => to.Add_String(key, value));

    public static CfgEncoder Encode(this Dictionary<string, int>? dic) => Pairs(dic, (to, key, value) => to.Add(key, value));

    public static CfgEncoder Encode(this Dictionary<string, CfgData>? dic) => Pairs(dic, (to, key, value) => to.Add(key, value));

    /// <summary>
    /// A number as key is never empty and holds no bar, so it needs no check by Pairs.
    /// </summary>
    public static CfgEncoder Encode(this Dictionary<int, string>? dic)
    {
        var encoder = new CfgEncoder();
        foreach (var (key, value) in dic ?? []) encoder.Add_String(CfgEncoder.Decimal(key), value);
        return encoder;
    }

    /// <summary>
    /// Adds up the rotations from the object to its topmost parent: 30 inside a parent at 10 gives
    /// 40. A null parent ends the recursion.
    /// </summary>
    private static float CanvasRotation(GameObject? target) => target is null ? 0 : target.Rotation + CanvasRotation(target.Parent);

    private static CfgEncoder Components(Vector4 value, string tags, Func<float, float> round)
    {
        var encoder = new CfgEncoder();
        // Rounding comes before the test for zero, so a vector component of 0.0000004 becomes 0
        // and is left out.
        for (var i = 0; i < tags.Length; i++) encoder.Add_IfNotEpsilon(tags[i].ToString(), round(value[i]));
        return encoder;
    }

    private static CfgEncoder Pairs<T>(Dictionary<string, T>? dic, Action<CfgEncoder, string, T> write)
    {
        var encoder = new CfgEncoder();
        foreach (var (key, value) in dic ?? [])
        {
            // The key becomes the tag. An empty tag makes GetNextTag throw, and a bar would end
            // the tag early, so the entries after it could not be read. Only the pair with such a
            // key is dropped; the others are still written.
            if (key.Length > 0 && !key.Contains(CfgEncoder.Splitter)) write(encoder, key, value);
            else Log.Error($"The pair \"{key}\" was not written: use a key that is not empty and holds no '{CfgEncoder.Splitter}'");
        }

        return encoder;
    }
}
