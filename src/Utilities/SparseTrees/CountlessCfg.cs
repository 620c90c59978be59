/*
 * Saves and restores a sparse map of objects as tagged text. Encoding writes indexes and values as
 * two lists in the same ascending order, and decoding pairs them by position. Tags are handled one
 * at a time, so the indexes wait in a field until the values come; the index tag must therefore
 * precede the values tag. The opened index and the add and delete permissions travel in the same
 * text.
 */
namespace Tarnwick.Utils;

/// <summary>A sparse map from indexes to objects, stored as tagged text together with its inspector settings.</summary>
public partial class CountlessCfg<T> : Countless<T>, ICfgCustom, ICanBeDefaultCfg where T : ICfg, new()
{
    private const string ValuesTag = "vals";
    private const string OpenedTag = "brws";
    private const string AllowAddTag = "add";
    private const string AllowDeleteTag = "del";

    private List<int> _decodedIndexes = [];
    private bool _allowAdd;
    private bool _allowDelete;

    public CfgEncoder Encode()
    {
        var values = GetAllObjs(out var indexes);
        return new CfgEncoder()
            .Add(CfgCountlessBase.IndexesTag, indexes)
            .Add(ValuesTag, values)
            .Add_IfNotNegative(OpenedTag, Edited)
            .Add(CfgCountlessBase.LastFreeTag, LastFreeIndex)
            .Add_Bool(AllowAddTag, _allowAdd)
            .Add_Bool(AllowDeleteTag, _allowDelete);
    }

    public void DecodeInternal(CfgData data)
    {
        // Entries that the text does not name would otherwise survive the load.
        Clear();
        this.DecodeTagsFrom(data);
    }

    public void DecodeTag(string key, CfgData data)
    {
        switch (key)
        {
            case CfgCountlessBase.IndexesTag:
                data.ToList(out _decodedIndexes);
                break;
            case ValuesTag:
                data.ToList(out List<T> values);
                StoreDecoded(values);
                break;
            case OpenedTag:
                Edited = data.ToInt();
                break;
            case CfgCountlessBase.LastFreeTag:
                LastFreeIndex = data.ToInt();
                break;
            case AllowAddTag:
                _allowAdd = data.ToBool();
                break;
            case AllowDeleteTag:
                _allowDelete = data.ToBool();
                break;
        }
    }

    private void StoreDecoded(List<T> values)
    {
        // With 2 indexes and 3 values nothing is stored; with 3 indexes and 2 values the third
        // index is ignored.
        if (_decodedIndexes.Count < values.Count)
            Log.Error($"{values.Count} values were not loaded: the text has only {_decodedIndexes.Count} indexes for them");
        else
            foreach (var (index, value) in _decodedIndexes.Zip(values)) this[index] = value;

        // Emptied so that a later values tag cannot pair with these indexes.
        _decodedIndexes = [];
    }
}
