/*
 * Draws sparse maps for inspection and applies the user's clicks at once. The base class shows
 * counters and a clear button; the generic map adds a row for each entry or, while Edited is not
 * negative, shows the page of that one value instead. Changes go back through the indexer, so a
 * default value removes its entry.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public abstract partial class CountlessBase : IDUVO
{
    public virtual void Inspect()
    {
        if ("Clear".DuvoLabel().Click().Nl()) Clear();
        $"Depth: {Depth}".DuvoLabel().Nl();
        $"First free: {FirstFree}".DuvoLabel().Nl();
        $"Count: {GetCount()}".DuvoLabel().Nl();
    }
}

public partial class Countless<T>
{
    private const int IndexWidth = 60;

    private int _testIndex = 100;

    /// <summary>The index of the value whose page is open, or -1.</summary>
    private protected int Edited { get; set; } = -1;

    public override void Inspect()
    {
        base.Inspect();
        if (Edited >= 0)
        {
            InspectOpened();
            return;
        }

        InspectRows(canDelete: true);
        // An empty map has no first value, and the [0] below would throw.
        if (GetCount() == 0) return;

        "Test: ".DuvoLabel(IndexWidth).Edit(ref _testIndex);
        if (Icon.Add.Click("Store the first value there too").Nl()) this[_testIndex] = GetAllObjs(out _)[0];
    }

    private protected void InspectOpened()
    {
        if (Icon.List.Click("Back to elements window").Nl())
        {
            Edited = -1;
            return;
        }

        object? opened = this[Edited];
        if (Nested_Inspect(ref opened)) this[Edited] = (T?)opened;
    }

    private protected void InspectRows(bool canDelete)
    {
        // Both lists are snapshots, so removing an entry does not disturb the loop.
        var values = GetAllObjs(out var indexes);
        foreach (var (index, stored) in indexes.Zip(values))
        {
            if (canDelete && Icon.Delete.Click("Clear element without shifting the rest")) this[index] = default;
            else InspectRow(index, stored);
            Nl();
        }
    }

    private void InspectRow(int index, T? value)
    {
        $"{index}".DuvoLabel(IndexWidth).Write();
        // A property cannot be passed by ref, so a local carries the opened index.
        var edited = Edited;
        if (InspectValueInCollection(ref value, index, ref edited)) this[index] = value;
        Edited = edited;
    }
}
