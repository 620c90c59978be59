namespace Game.Ui.Lists;

/// <summary>Answers what a recycling list asks.</summary>
public interface IGenericTableSource
{
    int GetNumberOfCells();

    /// <summary>Along the way that the list scrolls.</summary>
    float GetCellViewSize(RecyclingScrollView scroller, int dataIndex);

    TableCellView GetCellView(RecyclingScrollView scroller, int dataIndex);
}

/// <summary>An item that knows the size of its cell.</summary>
public interface IUniversalTableSize
{
    float SizeHeight { get; set; }

    float SizeWidth { get; set; }
}

/// <summary>Shows each item in a cell as large as the template.</summary>
/// <param name="prefab">Makes a new cell.</param>
public class GenericTableSource<TData, TCell>(IReadOnlyList<TData> data, Func<TCell> prefab, Action<TData, TCell>? fill)
    : IGenericTableSource where TCell : TableCellView
{
    private Vector2? _cellSize;

    protected IReadOnlyList<TData> Data => data;

    public int GetNumberOfCells() => data.Count;

    public virtual float GetCellViewSize(RecyclingScrollView scroller, int dataIndex)
    {
        var size = _cellSize ??= Measure();
        return scroller.IsHorizontal ? size.X : size.Y;
    }

    public TableCellView GetCellView(RecyclingScrollView scroller, int dataIndex)
    {
        var cell = scroller.GetCellView(prefab);
        cell.Name = $"{dataIndex}";
        cell.GameObject.StandsFor = data[dataIndex];
        cell.RefreshCellView();
        cell.ClearCollectors();
        fill?.Invoke(data[dataIndex], cell);
        return cell;
    }

    private Vector2 Measure()
    {
        var template = prefab().GameObject;
        return new Vector2(template.PreferredWidth, template.PreferredHeight(template.PreferredWidth));
    }
}

/// <summary>Shows each item in a cell of its own size. The sizes are requested again whenever the table is reloaded.</summary>
public sealed class GenericTableSourceDrivenSize<TData, TCell>(
    IReadOnlyList<TData> data, Func<TCell> prefab, Action<TData, TCell>? fill) : GenericTableSource<TData, TCell>(data, prefab, fill)
    where TData : IUniversalTableSize
    where TCell : TableCellView
{
    public override float GetCellViewSize(RecyclingScrollView scroller, int dataIndex) =>
        scroller.IsHorizontal ? Data[dataIndex].SizeWidth : Data[dataIndex].SizeHeight;
}
