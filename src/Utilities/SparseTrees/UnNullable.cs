using System.Collections;

namespace Tarnwick.Utils;

/// <summary>A sparse map in which reading an empty index creates its value.</summary>
public class UnNullable<T> : Countless<T> where T : new()
{
    /// <summary>Creates a value at the next free index, and returns that index.</summary>
    public int AddNew()
    {
        var index = TakeFreeIndex();
        GetOrCreate(index);
        return index;
    }

    protected override T? Get(int ind) => GetOrCreate(ind);
}

/// <summary>An <see cref="UnNullable{T}"/> that is stored as tagged text.</summary>
public class UnNullableCfg<T> : CountlessCfg<T> where T : ICfg, new()
{
    /// <inheritdoc cref="UnNullable{T}.AddNew"/>
    public int AddNew()
    {
        var index = TakeFreeIndex();
        GetOrCreate(index);
        return index;
    }

    protected override T? Get(int ind) => GetOrCreate(ind);
}

/// <summary>A sparse map of lists. Enumerating it yields the lists in no particular order.</summary>
public class UnNullableLists<T> : UnNullable<List<T>>, IEnumerable
{
    public new IEnumerator GetEnumerator() => GetAllObjsNoOrder().GetEnumerator();
}

/// <summary>A sparse map of lists that is stored as tagged text, with one entry for each list that is not empty.</summary>
public class UnNullableCfgLists<T> : UnNullableLists<T>, ICfgCustom where T : class, ICfg, new()
{
    public CfgEncoder Encode()
    {
        var encoder = new CfgEncoder();
        var lists = GetAllObjs(out var indexes);
        foreach (var (index, list) in indexes.Zip(lists)) encoder.Add_IfNotEmpty(CfgEncoder.Decimal(index), list);
        return encoder;
    }

    public void DecodeInternal(CfgData data)
    {
        Clear();
        this.DecodeTagsFrom(data);
    }

    public void DecodeTag(string key, CfgData data)
    {
        data.ToList(out List<T> list);
        this[new CfgData(key).ToInt()] = list;
    }
}
