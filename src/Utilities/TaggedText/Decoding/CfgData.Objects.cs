namespace Tarnwick.Utils;

public partial struct CfgData
{
    private const int DeepestListNesting = 64;

    public readonly void DecodeOverride<T>(ref T obj) where T : ICfg
    {
        if (obj is not ICfgCustom custom)
        {
            new CfgDecoder(this).DecodeTagsFor(ref obj);
            return;
        }

        custom.DecodeInternal(this);
        obj = (T)custom;
    }

    public readonly T Decode<T>() where T : ICfg, new() => DecodeInto(new T());

    public readonly void Decode<T>(out T obj) where T : ICfg, new()
    {
        obj = new T();
        DecodeOverride(ref obj);
    }

    public readonly T Decode<T>(Type childType) where T : ICfg => DecodeInto((T)Activator.CreateInstance(childType)!);

    /// <summary>An object of the class registered under <paramref name="tag"/>; null for an unknown tag.</summary>
    public readonly T? Decode<T>(string tag, TaggedTypes.DerrivedList tps) where T : ICfg =>
        tag != CfgEncoder.NullTag && tps.TaggedTypes.TryGet(tag) is { } type ? Decode<T>(type) : default;

    /// <summary>An object of the class whose index is <paramref name="tag"/>. The tag of a plain list means the first class.</summary>
    public readonly T? Decode<T>(string tag, List<Type> tps) where T : ICfg =>
        tps.TryGet(tag == CfgEncoder.ListElementTag ? 0 : new CfgData(tag).ToInt(-1)) is { } type ? Decode<T>(type) : default;

    public readonly void Decode<T>(out T? obj, TaggedTypes.DerrivedList tps) where T : ICfg, IGotClassTag =>
        obj = Entries().Select(entry => entry.Data.Decode<T>(entry.Tag, tps)).FirstOrDefault();

    public readonly void ToList<T>(out List<T> list) where T : ICfg, new()
    {
        list = [];
        AppendObjects(list, (_, data) => data.Decode<T>());
    }

    public readonly void ToList<T>(out List<T?> list, TaggedTypes.DerrivedList tps) where T : ICfg
    {
        list = [];
        AppendObjects(list, (tag, data) => data.Decode<T>(tag, tps));
    }

    public readonly void ToList_Derrived<T>(out List<T?> list) where T : ICfg
    {
        list = [];
        if (typeof(T).TryGetDerivedClasses() is { } types) AppendObjects(list, (tag, data) => data.Decode<T>(tag, types));
        else Log.Error("{0} doesn't have Derrived classes".F(typeof(T)));
    }

    public readonly void Decode_ListOfList<T>(out List<List<T>> lists) where T : ICfg, new()
    {
        lists = [];
        Fill(lists, data =>
        {
            data.ToList(out List<T> inner);
            return inner;
        });
    }

    /// <summary>Decodes each entry into the existing element at the same index.</summary>
    public readonly void TryToListElements<T>(List<T> list) where T : class, ICfg
    {
        foreach (var (index, (tag, data)) in Entries().Index())
        {
            if (tag != ListMetaTag && index < list.Count) list[index].Decode(data);
        }
    }

    private readonly T DecodeInto<T>(T obj) where T : ICfg
    {
        DecodeOverride(ref obj);
        return obj;
    }

    private readonly void AppendObjects<T>(List<T> list, Func<string, CfgData, T> read, int depth = 0)
    {
        // Every level holds a copy of its part of the text, so very deep nesting would exhaust the memory and then the stack.
        if (depth > DeepestListNesting) throw new ArgumentException($"Lists are nested deeper than {DeepestListNesting} levels");

        foreach (var (tag, data) in Entries())
        {
            if (tag == ListTag) data.AppendObjects(list, read, depth + 1);
            else if (tag != ListMetaTag) list.Add(read(tag, data));
        }
    }
}
