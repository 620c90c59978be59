using System.Collections;

namespace Game.Ui.Lists;

/// <summary>A table of any length: items, a template for their cells, and an action that fills a cell with an item.</summary>
public class UniversalTable : Component
{
    private const float SmallestMove = 0.01f;
    private const float RefreshSeconds = 0.1f;

    public bool IsHorizontal { get; init; }

    public RecyclingScrollView Scroller => field ??= GameObject.Get<RecyclingScrollView>()!;

    public IGenericTableSource? DataSource
    {
        get => Scroller.Source;
        set
        {
            Scroller.Source = value;
            ReloadData();
        }
    }

    public virtual void Bind<TData, TCell>(IReadOnlyList<TData> data, Func<TCell> prefab, Action<TData, TCell>? fill)
        where TCell : TableCellView => DataSource = new GenericTableSource<TData, TCell>(data, prefab, fill);

    public void ReloadData() => Scroller.ReloadData();

    /// <summary>Moves the list by a hair a little later, so that it looks again at which cells show.</summary>
    public void Refresh() => StartRoutine(MoveSoon());

    /// <summary>Has all cells made once, so that scrolling makes none.</summary>
    public void ResizeScroller() => Scroller.CreateAllCells();

    protected override GameObject Layout() => new RecyclingScrollView { IsHorizontal = IsHorizontal };

    protected override void OnEnabled()
    {
        if (DataSource is not null) Scroller.JumpTo(0);
    }

    private IEnumerator MoveSoon()
    {
        yield return Wait.Seconds(RefreshSeconds);
        Scroller.Offset += SmallestMove;
    }
}

/// <summary>A table whose items know the sizes of their cells.</summary>
public sealed class UniversalTableDrivenSize : UniversalTable
{
    public void BindDrivenSize<TData, TCell>(IReadOnlyList<TData> data, Func<TCell> prefab, Action<TData, TCell>? fill)
        where TData : IUniversalTableSize
        where TCell : TableCellView => DataSource = new GenericTableSourceDrivenSize<TData, TCell>(data, prefab, fill);
}

/// <summary>A cell that a recycling list can use for one item after another.</summary>
public abstract class TableCellView : GameBehaviour
{
    /// <summary>The cell is about to show another item.</summary>
    public virtual void RefreshCellView() { }
}

/// <summary>A cell that shows items of one type.</summary>
public abstract class UniversalTableCellView<T> : TableCellView
{
    /// <summary>Ends the bindings of the previous item; an override calls this first.</summary>
    public virtual void Fill(T data) => ClearCollectors();
}
