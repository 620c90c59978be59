namespace Tarnwick.Utils;

// The out parameters are assigned before they are filled: when damaged text throws, the caller still has the entries before the damage.
public partial struct CfgData
{
    public readonly void ToList(out List<string> list)
    {
        list = [];
        Fill(list, data => data._value!);
    }

    public readonly void ToList(out List<int> list)
    {
        list = [];
        Fill(list, data => data.ToInt());
    }

    public readonly void ToList(out List<uint> list)
    {
        list = [];
        Fill(list, data => data.ToUInt());
    }

    public readonly void ToList(out List<Color> list)
    {
        list = [];
        Fill(list, data => data.ToColor());
    }

    /// <summary>The matrices; <paramref name="array"/> gets them too when the text announces a length.</summary>
    public readonly Matrix4x4[] ToArray(out Matrix4x4[]? array)
    {
        array = null;

        // The stored length is only checked for presence: allocating an array of it would let damaged text use up the memory.
        var entries = Entries().ToLookup(entry => entry.Tag == CfgEncoder.LengthTag, entry => entry.Data);
        Matrix4x4[] matrices = [.. entries[false].Select(data => data.ToMatrix4X4())];
        if (entries.Contains(true)) array = matrices;
        return matrices;
    }

    public readonly void ToDictionary(out Dictionary<int, string> dic)
    {
        dic = [];
        foreach (var (tag, data) in Entries()) dic.Add(new CfgData(tag).ToInt(), data._value!);
    }

    public readonly void ToDictionary(out Dictionary<string, string> dic)
    {
        dic = [];
        Fill(dic, data => data._value!);
    }

    public readonly void ToDictionary(out Dictionary<string, int> dic)
    {
        dic = [];
        Fill(dic, data => data.ToInt());
    }

    public readonly void ToDictionary<TDictionary>(out TDictionary dic) where TDictionary : Dictionary<string, CfgData>, new()
    {
        dic = new TDictionary();
        Fill(dic, data => data);
    }

    public readonly void ToDictionary<T>(out Dictionary<string, T> dic) where T : class, ICfg, new()
    {
        dic = [];
        Fill(dic, data =>
        {
            var value = new T();
            value.Decode(data);
            return value;
        });
    }

    private readonly void Fill<T>(List<T> list, Func<CfgData, T> read)
    {
        foreach (var (_, data) in Entries()) list.Add(read(data));
    }

    private readonly void Fill<T>(Dictionary<string, T> dic, Func<CfgData, T> read)
    {
        foreach (var (tag, data) in Entries()) dic.Add(tag, read(data));
    }
}
