using System.Text;

namespace Tarnwick.Utils;

/// <summary>Splits a CSV text into column names and rows of cells.</summary>
/// <remarks>Quotes mean nothing in the first line. Elsewhere a doubled quote is a quote, inside quotes and outside.</remarks>
public sealed class CsvTable
{
    /// <summary>More than any spreadsheet of a game has.</summary>
    public const int MaxBytes = 32 * 1024 * 1024;

    private const char Quote = '"';

    private readonly StringReader _lines;
    private readonly bool _cellsSpanLines;

    /// <param name="cellsSpanLines">If false, a quote that is still open ends with its line.</param>
    public CsvTable(string text, bool cellsSpanLines = true)
    {
        _lines = new StringReader(text);
        _cellsSpanLines = cellsSpanLines;
        Columns = _lines.ReadLine() is { Length: > 0 } names ? [.. names.Split(',', StringSplitOptions.TrimEntries)] : [];
    }

    public List<string> Columns { get; }

    /// <summary>The cells of the next row; null after the last one.</summary>
    public List<string>? ReadRow()
    {
        if (_lines.ReadLine() is not { } line) return null;

        var cells = new List<string>();
        var cell = new StringBuilder();
        var inQuotes = false;
        for (var i = 0; i < line.Length || inQuotes && _cellsSpanLines; i++)
        {
            if (i >= line.Length)
            {
                if (_lines.ReadLine() is not { } next) break;

                // The cell goes on in the next line.
                cell.Append('\n');
                line = next;
                i = -1;
            }
            else if (line[i] == ',' && !inQuotes)
            {
                cells.Add(cell.ToString().Trim());
                cell.Clear();
            }
            else if (line[i] != Quote)
            {
                cell.Append(line[i]);
            }
            else if (i + 1 < line.Length && line[i + 1] == Quote)
            {
                cell.Append(Quote);
                i++;
            }
            else
            {
                inQuotes = !inQuotes;
            }
        }

        cells.Add(cell.ToString());
        return cells;
    }
}
