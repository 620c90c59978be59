namespace Game.Ui.Lists;

/// <summary>Scrolls any number of cells. Only those that show have objects, which go from cell to cell.</summary>
public sealed class RecyclingScrollView : ScrollView
{
    private readonly Dictionary<int, TableCellView> _shown = [];
    private readonly Stack<TableCellView> _spare = [];

    // Where each cell ends, counted from the start of the first.
    private float[] _ends = [];

    /// <summary>A new source brings new cells.</summary>
    public IGenericTableSource? Source
    {
        get;
        set
        {
            RecycleAll();
            while (_spare.TryPop(out var cell)) cell.GameObject.Destroy();
            _ends = [];
            field = value;
        }
    }

    /// <summary>Of all cells together.</summary>
    public float ContentLength => _ends is [.., var end] ? end : 0;

    private float ViewLength => IsHorizontal ? GameObject.Width : GameObject.Height;

    /// <summary>Requests all cells from the source again, and scrolls back to the start.</summary>
    public void ReloadData()
    {
        RecycleAll();

        // Before the layout the list is as high as the screen, and would make cells for all of that.
        GameObject.LayOutNow();
        var end = 0f;
        _ends = new float[Source?.GetNumberOfCells() ?? 0];
        for (var index = 0; index < _ends.Length; index++) _ends[index] = end += Source!.GetCellViewSize(this, index);

        Content!.Place = Band(0, end);
        JumpTo(0);
        ShowCells(ViewLength);
    }

    /// <summary>Makes the objects of all cells beforehand, so that none is made while the list scrolls.</summary>
    public void CreateAllCells()
    {
        ShowCells(ContentLength);
        ReloadData();
    }

    /// <summary>An object for a cell: one that has scrolled out of sight, or a new one.</summary>
    public T GetCellView<T>(Func<T> template) where T : TableCellView
    {
        var cell = _spare.TryPop(out var spare) ? (T)spare : Content!.AddChild(template());
        cell.Active = true;
        return cell;
    }

    protected override GameObject Layout() => new("Table")
    {
        Place = Place.Grow(),
        Components = [new Mask()],
        Children = [Content = new GameObject("Cells") { Place = Band(0, 0) }],
    };

    protected override void OnResized()
    {
        base.OnResized();
        ShowCells(ViewLength);
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        ShowCells(ViewLength);
    }

    private void ShowCells(float viewLength)
    {
        if (Source is null) return;

        var first = CellAt(Offset);
        var last = CellAt(Offset + viewLength);
        foreach (var index in _shown.Keys)
        {
            if (index < first || index > last) Recycle(index);
        }

        for (var index = first; index <= last && index < _ends.Length; index++)
        {
            if (_shown.ContainsKey(index)) continue;

            var start = index == 0 ? 0 : _ends[index - 1];
            var cell = _shown[index] = Source.GetCellView(this, index);
            cell.Place = Band(start, _ends[index] - start);
        }
    }

    private int CellAt(float offset)
    {
        var index = Array.BinarySearch(_ends, offset);
        return index < 0 ? ~index : index + 1;
    }

    private Place Band(float start, float length) => IsHorizontal
        ? Place.Fill with { AnchorMax = Vector2.UnitY, Position = new(start + length / 2, 0), Size = new(length, 0) }
        : Place.Top(start, length);

    private void RecycleAll()
    {
        foreach (var index in _shown.Keys) Recycle(index);
    }

    private void Recycle(int index)
    {
        _shown.Remove(index, out var cell);
        cell!.Active = false;
        _spare.Push(cell);
    }
}
