namespace Game.Tests.Ui;

public sealed class UniversalTableTests : IDisposable
{
    private readonly World _world = new();
    private readonly Subject<int> _news = new();
    private readonly List<Item> _items = [.. Enumerable.Range(0, 1000).Select(_ => new Item { SizeHeight = 100, SizeWidth = 50 })];

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(false, 9, 100)]
    [InlineData(true, 17, 50)]
    public void Scrolling_through_a_thousand_rows_makes_no_more_cells_than_show(bool isHorizontal, int mostCells, float cellLength)
    {
        var table = Show(new UniversalTable { IsHorizontal = isHorizontal });
        Assert.Empty(Cells(table));
        table.Bind(_items, () => new Cell { Place = Place.Sized(50, 100) }, (item, cell) => cell.Subscribe(_news, _ => item.News++));
        Assert.Equal(1000 * cellLength, table.Scroller.ContentLength);
        for (var offset = 0f; offset < table.Scroller.MaxOffset; offset += 630)
        {
            table.Scroller.Offset = offset;
            _world.Step();
        }

        Assert.InRange(Cells(table).Count, 1, mostCells);

        // A cell hears only for the item that it shows now.
        _news.OnNext(1);
        Assert.Equal(Cells(table).Count(cell => cell.Active), _items.Sum(item => item.News));
    }

    [Fact]
    public void New_sizes_count_from_the_next_reload_and_a_table_that_returns_is_at_its_start()
    {
        var table = Show(new UniversalTableDrivenSize());
        table.BindDrivenSize(_items, () => new Cell(), fill: null);
        _items[0].SizeHeight = 300;
        table.Scroller.JumpTo(500);
        Assert.Equal(100_000, table.Scroller.ContentLength);
        table.ReloadData();
        Assert.Equal((100_200, 0), (table.Scroller.ContentLength, table.Scroller.Offset));
        Assert.Equal(300, Cells(table).Single(cell => cell is { Active: true, Name: "0" }).Height);

        table.Scroller.JumpTo(500);
        table.Active = false;
        table.Active = true;
        Assert.Equal(0, table.Scroller.Offset);
    }

    [Fact]
    public void All_cells_can_be_made_beforehand()
    {
        var table = Show(new UniversalTable());
        table.Bind(_items[..50], () => new Cell { Place = Place.Sized(height: 100) }, fill: null);
        table.ResizeScroller();
        Assert.Equal((50, 9), (Cells(table).Count, Cells(table).Count(cell => cell.Active)));
    }

    private static IReadOnlyList<GameObject> Cells(UniversalTable table) => table.Scroller.Content!.Children;

    private T Show<T>(T table) where T : UniversalTable
    {
        table.Place = Place.TopLeft(0, 0, 800, 800);
        return _world.Canvas.AddChild(table);
    }

    private sealed class Cell : TableCellView;

    private sealed class Item : IUniversalTableSize
    {
        public float SizeHeight { get; set; }

        public float SizeWidth { get; set; }

        public int News { get; set; }
    }
}
