/*
 * Adds lists, arrays and dictionaries as one entry whose data is a tagged text of its own. Lists
 * go through AddList, where an element's place is given by the order of the entries; dictionaries
 * are encoded by EncodeExtensions with their keys as tags. A null list leaves no entry, while an
 * empty one leaves an entry with no data.
 */
namespace Tarnwick.Utils;

public sealed partial class CfgEncoder
{
    public CfgEncoder Add(string tag, List<int>? list) => AddList(tag, list, (to, value) => to.Add(ListElementTag, value));

    public CfgEncoder Add(string tag, List<uint>? list) => AddList(tag, list, (to, value) => to.Add(ListElementTag, value));

    public CfgEncoder Add(string tag, List<string>? list) => AddList(tag, list, (to, value) => to.Add_String(ListElementTag, value));

    public CfgEncoder Add(string tag, List<Color>? list) => AddList(tag, list, (to, value) => to.Add(ListElementTag, value));

    public CfgEncoder Add(string tag, List<Matrix4x4>? list) => AddList(tag, list, (to, value) => to.Add(ListElementTag, value));

    public CfgEncoder Add<T>(string tag, List<T>? list) where T : ICfg? =>
        AddList(tag, list, (to, value) => to.AddElement(ListElementTag, value));

    public CfgEncoder Add(string tag, Matrix4x4[]? array)
    {
        // The cast selects the CfgEncoder overload, which writes nothing for null.
        if (array is null) return Add(tag, (CfgEncoder?)null);

        // The length comes first, so an empty array gives len|1|0| and not empty data.
        var elements = new CfgEncoder().Add(LengthTag, array.Length);
        foreach (var value in array) elements.Add(ListElementTag, value);
        return Add(tag, elements);
    }

    /// <summary>
    /// Encode returns an empty encoder for null, so a null array still gets an entry, with no data.
    /// </summary>
    public CfgEncoder Add<T>(string tag, T[]? array) where T : ICfg? => Add(tag, array.Encode());

    public CfgEncoder Add<T>(string tag, Dictionary<string, T>? dic) where T : ICfg => Add(tag, dic.Encode());

    public CfgEncoder Add(string tag, Dictionary<string, string>? dic) => Add(tag, dic.Encode());

    public CfgEncoder Add(string tag, Dictionary<string, int>? dic) => Add(tag, dic.Encode());

    public CfgEncoder Add(string tag, Dictionary<string, CfgData>? dic) => Add(tag, dic.Encode());

    /// <summary>
    /// A null dictionary leaves no entry here, whereas the overloads with string keys write an
    /// empty one for it.
    /// </summary>
    public CfgEncoder Add(string tag, Dictionary<int, string>? dic) => Add(tag, dic?.Encode());

    /// <summary>
    /// A missing element becomes null|0||, so the elements after it keep their index.
    /// </summary>
    internal CfgEncoder AddElement(string tag, ICfg? element) => element.IsMissing() ? Add_String(NullTag, "") : Add(tag, element);

    private CfgEncoder AddList<T>(string tag, List<T>? list, Action<CfgEncoder, T> write)
    {
        if (list is null) return Add(tag, (CfgEncoder?)null);

        // The elements are collected first because their total length is written before them: 7
        // and 12 under "ids" give ids|13|e|1|7|e|2|12||.
        var elements = new CfgEncoder();
        foreach (var value in list) write(elements, value);
        return Add(tag, elements);
    }
}
