/*
 * Stores integers directly as the payloads of the tree's leaves. The indexer removes a leaf when 0
 * is written, whereas Add can leave one that holds 0 and is still counted, enumerated and encoded.
 * Decoding writes through the indexer, so such an entry is gone after a round trip.
 */
namespace Tarnwick.Utils;

/// <summary>A sparse map from indexes to integers. Writing 0 removes the entry.</summary>
public sealed class CountlessInt : CfgCountlessBase
{
    private const string ValuesTag = "vals";

    private List<int> _decodedIndexes = [];

    /// <summary>The index of the value that the enumerator produced last.</summary>
    public int CurrentEnumerationIndex { get; private set; }

    public int this[int index]
    {
        get => TryGetLeaf(index, out var value) ? value : 0;
        set
        {
            if (!AcceptsWrite(index)) return;

            if (value == 0) Remove(index);
            else Leaf(index) = value;
        }
    }

    /// <summary>Adds to an entry. One whose sum becomes 0 stays stored.</summary>
    public void Add(int ind, int val)
    {
        // A missing leaf starts at 0, so adding 5 at an empty index stores 5.
        if (AcceptsWrite(ind)) Leaf(ind) += val;
    }

    public void GetItAll(out List<int> indexes, out List<int> vals)
    {
        var leaves = Leaves();
        indexes = leaves.ConvertAll(leaf => leaf.Index);
        vals = leaves.ConvertAll(leaf => leaf.Payload);
    }

    public IEnumerator<int> GetEnumerator()
    {
        // The leaves are a snapshot, so the caller's loop may change the map.
        foreach (var (index, value) in Leaves())
        {
            CurrentEnumerationIndex = index;
            yield return value;
        }
    }

    public override CfgEncoder Encode()
    {
        GetItAll(out var indexes, out var values);
        return new CfgEncoder().Add(IndexesTag, indexes).Add(ValuesTag, values).Add(LastFreeTag, LastFreeIndex);
    }

    public override void DecodeTag(string key, CfgData data)
    {
        base.DecodeTag(key, data);
        if (key == IndexesTag) data.ToList(out _decodedIndexes);
        if (key != ValuesTag) return;

        data.ToList(out List<int> values);
        // Pairs by position with the indexes decoded earlier; surplus items of the longer list are
        // dropped without an error.
        foreach (var (index, value) in _decodedIndexes.Zip(values)) this[index] = value;
        _decodedIndexes = [];
    }
}
