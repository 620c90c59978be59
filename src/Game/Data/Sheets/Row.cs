namespace Game.Data.Sheets;

/// <summary>A row of a tab: its cells by column name, in the order of the columns.</summary>
public sealed class Row
{
    private readonly OrderedDictionary<string, string> _data = [];
    private readonly List<Row> _table;

    /// <summary>Cells without a column are dropped. Of two columns with the same name, the second one counts.</summary>
    internal Row(List<Row> table, int index, List<string> columns, List<string> cells)
    {
        _table = table;
        this.index = index;
        foreach (var (column, cell) in columns.Zip(cells)) _data[column] = cell.Trim();
    }

    /// <summary>0 for the first row below the column names.</summary>
    public int index { get; }

    public Row? prev => _table.ElementAtOrDefault(index - 1);

    public Row? next => _table.ElementAtOrDefault(index + 1);

    public IReadOnlyList<string> Keys => _data.Keys;

    public int Count => _data.Count;

    public string? this[int position] => position >= 0 && position < _data.Count ? _data.GetAt(position).Value : null;

    public string? this[string column] => _data.GetValueOrDefault(column);

    /// <summary>Whether the cell exists and is not empty.</summary>
    public bool has(string column) => !string.IsNullOrEmpty(this[column]);

    public string AtOrDefault(string column, string fallback = "") => has(column) ? _data[column] : fallback;

    /// <summary>The cell of this row, or of the nearest row above that has one.</summary>
    public string GetLast(string column)
    {
        for (var row = this; row is not null; row = row.prev)
        {
            if (row[column] is { } cell) return cell;
        }
        throw new FormatException($"{column} not found; at[{index}]");
    }

    public T EnumOrDefault<T>(string column, T fallback = default) where T : struct, Enum =>
        has(column) ? Enum.Parse<T>(_data[column]) : fallback;
}

/// <summary>A position in the rows of a tab, which may lie outside of them.</summary>
/// <param name="x">The row.</param>
/// <param name="y">The column.</param>
public readonly record struct CsvCell(IReadOnlyList<Row> table, int x, int y)
{
    /// <summary>Whether the name of the column begins with "Attr".</summary>
    public bool IsAttribute => Row?.Keys.ElementAtOrDefault(y)?.StartsWith("Attr", StringComparison.OrdinalIgnoreCase) ?? false;

    public bool hasValue => GetValue() != "";

    private Row? Row => table.ElementAtOrDefault(x);

    public CsvCell GetOffset(int rows, int columns) => new(table, x + rows, y + columns);

    public string GetValue() => Row?[y] ?? "";
}
