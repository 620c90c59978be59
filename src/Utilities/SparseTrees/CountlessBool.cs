/*
 * Keeps flags as bits of the integers in the tree's leaves: index 70 is bit 6 of leaf 2. The
 * setter creates a leaf for its first flag and removes it with its last, so no leaf stays at 0.
 * Decoding sets the listed flags through that same setter.
 */
namespace Tarnwick.Utils;

/// <summary>A sparse set of flags, 32 to a leaf.</summary>
public sealed class CountlessBool : CfgCountlessBase
{
    private const int FlagsPerWord = 32;

    public bool this[int index]
    {
        // Division rounds toward zero, so without the sign check -1 would look in leaf 0.
        get => index >= 0 && TryGetLeaf(index / FlagsPerWord, out var word) && (word & Mask(index)) != 0;
        set
        {
            if (!AcceptsWrite(index) || value == this[index]) return;

            var word = index / FlagsPerWord;
            ref var flags = ref Leaf(word);
            // XOR flips the bit, which sets the wanted value because an equal one has already
            // returned.
            flags ^= Mask(index);
            if (flags == 0) Remove(word);
        }
    }

    /// <summary>Flips a flag and returns its new state.</summary>
    public bool Toggle(int ind)
    {
        this[ind] = !this[ind];
        return this[ind];
    }

    /// <summary>The indexes of the set flags, ascending.</summary>
    public List<int> GetItAll() =>
    [
        .. from leaf in Leaves()
        from index in Enumerable.Range(leaf.Index * FlagsPerWord, FlagsPerWord)
        where (leaf.Payload & Mask(index)) != 0
        select index,
    ];

    public IEnumerator<int> GetEnumerator() => GetItAll().GetEnumerator();

    public override CfgEncoder Encode() => new CfgEncoder().Add(IndexesTag, GetItAll()).Add(LastFreeTag, LastFreeIndex);

    public override void DecodeTag(string key, CfgData data)
    {
        base.DecodeTag(key, data);
        if (key != IndexesTag) return;

        data.ToList(out List<int> indexes);
        foreach (var index in indexes) this[index] = true;
    }

    private static int Mask(int index) => 1 << (index % FlagsPerWord);
}
