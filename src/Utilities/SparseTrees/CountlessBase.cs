namespace Tarnwick.Utils;

/// <summary>A sparse map from non-negative indexes to integers: an 8-way tree that is as deep as its largest index needs.</summary>
public abstract partial class CountlessBase : IGotCount
{
    /// <summary>Indexes lie below this; one more level would not fit an integer.</summary>
    public const int IndexLimit = 1 << 30;

    private const int BitsPerLevel = 3;
    private const int BranchSize = 1 << BitsPerLevel;

    // Emptied nodes are kept, so that steady use allocates nothing.
    private readonly Stack<VariableBranch> _branchPool = [];
    private readonly Stack<VariableBranch> _fruitPool = [];
    private VariableBranch _root = new(BranchSize);
    private int _count;

    /// <summary>The number of branch levels above the lowest one.</summary>
    public int Depth { get; private set; }

    public bool IsDefault => _count == 0;

    protected int LastFreeIndex { get; set; }

    /// <summary>Where <see cref="TakeFreeIndex"/> goes on looking.</summary>
    protected int FirstFree { get; private set; }

    private int Max => BranchSize << (Depth * BitsPerLevel);

    public int GetCount() => _count;

    public virtual void Clear()
    {
        foreach (var (index, _) in Leaves()) Remove(index);
        LastFreeIndex = 0;
    }

    protected static bool AcceptsWrite(int index)
    {
        if (index is >= 0 and < IndexLimit) return true;

        Log.Error($"Index {index} was refused: use one from 0 to {IndexLimit - 1}");
        return false;
    }

    /// <summary>The next index that holds nothing. It is not given out again, even if it stays empty.</summary>
    protected int TakeFreeIndex()
    {
        while (TryGetLeaf(FirstFree, out _)) FirstFree++;
        return FirstFree++;
    }

    protected bool TryGetLeaf(int index, out int payload)
    {
        var node = index >= 0 && index < Max ? _root : null;
        for (var level = Depth; level >= 0 && node is not null; level--) node = node.Children[Slot(index, level)];

        payload = node?.Value ?? 0;
        return node is not null;
    }

    /// <summary>The payload at the index; a missing leaf is created with 0.</summary>
    protected ref int Leaf(int index)
    {
        while (index >= Max) Grow();

        var node = _root;
        for (var level = Depth; level >= 0; level--)
        {
            ref var child = ref node.Children[Slot(index, level)];
            if (child is null)
            {
                child = level > 0 ? NewBranch() : NewFruit();
                node.Value++;
            }

            node = child;
        }

        return ref node.Value;
    }

    protected void Remove(int index)
    {
        if (!TryGetLeaf(index, out _)) return;

        RemoveBelow(_root, index, Depth);
        while (Depth > 0 && _root.Value == (_root.Children[0] is null ? 0 : 1)) Shrink();
    }

    /// <summary>A snapshot of all leaves in ascending order.</summary>
    protected List<(int Index, int Payload)> Leaves()
    {
        var leaves = new List<(int, int)>(_count);
        Collect(_root, 0);
        return leaves;

        void Collect(VariableBranch node, int path)
        {
            if (node.Children.Length == 0) leaves.Add((path, node.Value));
            for (var slot = 0; slot < node.Children.Length; slot++)
            {
                if (node.Children[slot] is { } child) Collect(child, path * BranchSize + slot);
            }
        }
    }

    private static int Slot(int index, int level) => (index >> (level * BitsPerLevel)) % BranchSize;

    private VariableBranch NewBranch() => _branchPool.TryPop(out var branch) ? branch : new VariableBranch(BranchSize);

    private VariableBranch NewFruit()
    {
        _count++;
        return _fruitPool.TryPop(out var fruit) ? fruit : new VariableBranch(0);
    }

    private void Grow()
    {
        Depth++;
        if (_root.Value == 0) return;

        var root = NewBranch();
        root.Children[0] = _root;
        root.Value = 1;
        _root = root;
    }

    private void Shrink()
    {
        Depth--;
        if (_root.Children[0] is not { } onlyChild) return;

        _root.Children[0] = null;
        _root.Value = 0;
        _branchPool.Push(_root);
        _root = onlyChild;
    }

    private void RemoveBelow(VariableBranch branch, int index, int level)
    {
        ref var child = ref branch.Children[Slot(index, level)];
        if (level == 0)
        {
            child!.Value = 0;
            _count--;
        }
        else
        {
            RemoveBelow(child!, index, level - 1);
            if (child!.Value > 0) return;
        }

        (level == 0 ? _fruitPool : _branchPool).Push(child);
        child = null;
        branch.Value--;
    }

    private sealed class VariableBranch(int slots)
    {
        /// <summary>A branch's number of children, or a leaf's payload.</summary>
        public int Value;

        public VariableBranch?[] Children { get; } = slots == 0 ? [] : new VariableBranch[slots];
    }
}
