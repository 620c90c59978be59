using System.Diagnostics.CodeAnalysis;

namespace Game.Ui.Lists;

/// <summary>A list of cells that creates and removes cells as needed, and reuses removed ones.</summary>
/// <param name="prefabs">Functions that create a cell. If there are several, cells are created with each in turn.</param>
public abstract class ListFillerBase<T>(params Func<T>[] prefabs) : OxaInnerView where T : Component
{
    private readonly List<T> _instances = [];
    private readonly Stack<T> _cached = [];

    /// <summary>The cells in use, in order.</summary>
    public IReadOnlyList<T> Instances => _instances;

    public int Count => _instances.Count;

    /// <summary>Whether removed cells are kept for reuse; if not, they are destroyed.</summary>
    public bool Cache { get; init; } = true;

    /// <summary>The parent of the cells: the list's own object, unless another one is set.</summary>
    [AllowNull]
    public GameObject Content { get => field ?? GameObject; set; }

    public T? this[int index] => index >= 0 && index < Count ? _instances[index] : null;

    /// <summary>Removes the cell from the list without hiding or destroying it.</summary>
    public void Remove(T element) => _instances.Remove(element);

    public T? CreateElement() => GetOrCreate(Count);

    public T? GetOrCreate(int index)
    {
        if (index >= Count) SetInstancesCount(index + 1);
        return this[index];
    }

    /// <summary>Shows one cell for each item and fills them in order.</summary>
    public void Show<TItem>(IEnumerable<TItem> items, Action<T, TItem> fill)
    {
        var shown = items as IReadOnlyList<TItem> ?? [.. items];
        SetInstancesCount(shown.Count);
        for (var i = 0; i < Count; i++)
        {
            _instances[i].GameObject.StandsFor = shown[i];
            fill(_instances[i], shown[i]);
        }
    }

    public void SetInstancesCount(int count)
    {
        _instances.RemoveAll(IsGone);
        while (Count > Math.Max(count, 0)) Retire(_instances[^1]);

        if (prefabs.Length == 0)
        {
            Log.Error($"No prefabs assigned on {Name}");
            return;
        }

        if (Content.IsDestroyed)
        {
            Log.Error($"List Content is not set on {Name}");
            return;
        }

        while (Count < count) _instances.Add(TakeSpare() ?? Content.AddChild(prefabs[Count % prefabs.Length]()));
    }

    /// <summary>Removes a cell from the list and keeps it for reuse.</summary>
    protected void Retire(T element)
    {
        if (!_instances.Remove(element)) return;
        element.Active = false;
        if (Cache) _cached.Push(element);
        else element.GameObject.Destroy();
    }

    protected override void FillInternal(ViewContext context) { }

    private static bool IsGone(T element) => element.IsDestroyed || element.GameObject.IsDestroyPending;

    private T? TakeSpare()
    {
        while (_cached.TryPop(out var spare))
        {
            if (IsGone(spare)) continue;
            spare.Active = true;
            return spare;
        }

        return null;
    }
}

/// <summary>
/// A list without a class of its own: <c>new CellList&lt;JobCell&gt;(() => new()) { Components = [new Column()] }</c>.
/// </summary>
public sealed class CellList<T>(params Func<T>[] prefabs) : ListFillerBase<T>(prefabs), IGotReadOnlyName where T : Component
{
    string IGotReadOnlyName.GetReadOnlyName() => $"List of {typeof(T).Name}";
}

/// <summary>Fills lists whose cells are <see cref="InnerViewGeneric{T}"/>.</summary>
public static class CellLists
{
    /// <summary>Shows one cell for each item and fills it with the item and the window's context.</summary>
    public static void Show<TCell, TItem>(this ListFillerBase<TCell> list, IEnumerable<TItem> items, ViewContext context)
        where TCell : InnerViewGeneric<TItem> => list.Show(items, (cell, item) => cell.Fill(item, context));
}
