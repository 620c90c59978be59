using System.Text;

namespace Tarnwick.Utils;

/// <summary>The column names and the rows of a CSV text.</summary>
/// <remarks>
/// The first line is split at every comma, and quotes stay in its names. Below it, a quote at the beginning of a cell opens a text with
/// commas, line breaks and doubled quotes. Elsewhere quotes stay, and of a doubled one, one stays.
/// </remarks>
public sealed class CsvTable
{
    /// <summary>More than any spreadsheet of a game has.</summary>
    public const int MaxBytes = 32 * 1024 * 1024;

    private const char Quote = '"';

    /// <summary>Throws a <see cref="FormatException"/> when a quote is not closed, or a column's name has a line break.</summary>
    public CsvTable(string text)
    {
        var lines = text.Replace("\r\n", "\n").Replace('\r', '\n').Split('\n', 2);

        // With an open quote, the name goes on in the next line, which would become a row.
        if (lines[0].AsSpan().Count(Quote) % 2 != 0)
            throw new FormatException("The name of a column has a line break; remove it from the spreadsheet.");

        Columns = lines[0] == "" ? [] : [.. lines[0].Split(',', StringSplitOptions.TrimEntries)];
        if (lines is [_, { Length: > 0 } below]) ReadRows(below.EndsWith('\n') ? below : below + '\n');
    }

    /// <summary>What the next character belongs to.</summary>
    private enum Position { CellStart, Cell, QuotedText }

    public List<string> Columns { get; }

    /// <summary>The cells of each row. There may be more or fewer than columns.</summary>
    public List<List<string>> Rows { get; } = [];

    private void ReadRows(string text)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var position = Position.CellStart;
        var line = 2;
        var quoteLine = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var letter = text[i];
            if (letter == '\n') line++;
            switch (position)
            {
                case not Position.CellStart when letter == Quote && text[i + 1] == Quote:
                    cell.Append(Quote);
                    i++;
                    break;
                case Position.QuotedText when letter == Quote:
                    position = Position.Cell;
                    break;
                case Position.QuotedText:
                    cell.Append(letter);
                    break;
                case Position.CellStart when letter == Quote:
                    position = Position.QuotedText;
                    quoteLine = line;
                    break;
                case var _ when letter is ',' or '\n':
                    cells.Add(letter == ',' ? cell.ToString().Trim() : cell.ToString());
                    cell.Clear();
                    position = Position.CellStart;
                    if (letter == ',') break;

                    Rows.Add(cells);
                    cells = [];
                    break;
                default:
                    cell.Append(letter);
                    if (!char.IsWhiteSpace(letter)) position = Position.Cell;
                    break;
            }
        }

        if (position == Position.QuotedText) throw new FormatException($"The text that opens with a quote in line {quoteLine} has no end.");
    }
}
