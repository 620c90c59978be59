using System.Collections;

namespace Game.Data.Sheets;

/// <summary>A tab of the spreadsheet as a CSV file: the first line has the column names.</summary>
public sealed class CsvReader : IEnumerable<Row>
{
    private readonly List<string> _columns;
    private readonly List<Row> _rows = [];

    public CsvReader(string path)
    {
        var table = new CsvTable(File.ReadAllText(path));
        _columns = table.Columns;
        foreach (var cells in table.Rows) _rows.Add(new Row(_rows, _rows.Count, _columns, cells));
    }

    public int rowCount => _rows.Count;

    public int colCount => _columns.Count;

    public IReadOnlyList<string> GetColumns() => _columns;

    public Row atRow(int index) => _rows[index];

    /// <summary>The first row with that text in the column.</summary>
    public Row? atRow(string column, string text) => _rows.Find(row => row.has(column) && row[column] == text);

    /// <param name="number">The row's number in the spreadsheet, where the column names are row 1.</param>
    public Row AtRealRow(int number) => _rows[number - 2];

    public IEnumerable<string?> Column(string name) => _rows.Select(row => row[name]);

    public IEnumerator<Row> GetEnumerator() => _rows.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
