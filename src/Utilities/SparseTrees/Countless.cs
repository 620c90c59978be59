using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

/// <summary>A sparse map from indexes to values. Storing the type's default removes the entry.</summary>
public partial class Countless<T> : CountlessBase
{
    private readonly List<T?> _objs = [];
    private readonly Stack<int> _freeSlots = [];

    /// <summary>The index of the value that the enumerator produced last.</summary>
    public int CurrentEnumerationIndex { get; private set; }

    public T? this[int index] { get => Get(index); set => Set(index, value); }

    public bool TryGet(int index, [MaybeNullWhen(false)] out T value)
    {
        var found = TryGetLeaf(index, out var slot);
        value = found ? _objs[slot] : default;
        return found;
    }

    public T? GetIfExists(int ind) => TryGet(ind, out var value) ? value : default;

    public List<T> GetAllObjs(out List<int> inds)
    {
        var leaves = Leaves();
        inds = leaves.ConvertAll(leaf => leaf.Index);
        return leaves.ConvertAll(leaf => _objs[leaf.Payload]!);
    }

    /// <summary>The stored values in no particular order, without the sorting of <see cref="GetAllObjs"/>.</summary>
    public List<T> GetAllObjsNoOrder() => _objs.FindAll(static value => !value.IsDefaultOrNull())!;

    public override void Clear()
    {
        base.Clear();
        _objs.Clear();
        _freeSlots.Clear();
    }

    public IEnumerator<T> GetEnumerator()
    {
        foreach (var (value, index) in GetAllObjs(out var indexes).Zip(indexes).Where(entry => !entry.First.IsDefaultOrNull()))
        {
            CurrentEnumerationIndex = index;
            yield return value;
        }
    }

    protected virtual T? Get(int ind) => GetIfExists(ind);

    /// <summary>A missing value is made with its parameterless constructor and stored, except at a negative index.</summary>
    protected T? GetOrCreate(int ind)
    {
        if (TryGet(ind, out var value)) return value;
        if (ind < 0 || !AcceptsWrite(ind)) return default;

        value = Activator.CreateInstance<T>();
        Set(ind, value);
        return value;
    }

    protected virtual void Set(int ind, T? obj)
    {
        if (!AcceptsWrite(ind)) return;

        var present = TryGetLeaf(ind, out var slot);
        if (!obj.IsDefaultOrNull())
        {
            if (!present)
            {
                slot = _freeSlots.TryPop(out var free) ? free : _objs.Count;
                Leaf(ind) = slot;
            }

            _objs.ForceSet(slot, obj);
        }
        else if (present)
        {
            _objs[slot] = default;
            _freeSlots.Push(slot);
            Remove(ind);
        }
    }
}
