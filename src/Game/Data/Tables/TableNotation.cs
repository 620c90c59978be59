using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Data.Tables;

/// <summary>Writes a table so that its file differs from the old one only where a value has changed.</summary>
internal static class TableNotation
{
    /// <param name="old">The present text. It stays as it is when all rows say the same, and is ignored when it is no table.</param>
    public static string Update(string? old, string table)
    {
        if (TableRow.TrySplit(old) is not { } oldRows) return table;

        var oldById = oldRows.DistinctBy(row => $"{row.Id}").ToDictionary(row => $"{row.Id}");
        var examples = new JObject(oldRows.SelectMany(row => row.Cells.Properties()).DistinctBy(cell => cell.Name));
        var rows = TableRow.Split(table)!.ConvertAll(row =>
        {
            var oldRow = oldById.GetValueOrDefault($"{row.Id}");
            var cells = Adapt(row.Cells, oldRow?.Cells ?? [], examples);
            return oldRow is not null && JToken.DeepEquals(cells, oldRow.Cells) ? oldRow.Text : Compact(cells);
        });
        return rows.SequenceEqual(oldRows.Select(row => row.Text)) ? old! : $"[\n  {string.Join(",\n  ", rows)}\n]\n";
    }

    private static JObject Adapt(JObject cells, JObject old, JObject examples)
    {
        var adapted = new JObject();
        foreach (var (name, value) in old)
        {
            if (cells[name] is { } cell) adapted[name] = Adapt(cell, value!);
            else if (IsEmpty(value)) adapted[name] = value;
        }

        foreach (var (name, cell) in cells)
        {
            if (old[name] is null && !IsEmpty(cell)) adapted[name] = examples[name] is { } example ? Adapt(cell!, example) : cell;
        }
        return adapted;
    }

    // In a spreadsheet, an empty text and none are the same.
    private static bool IsEmpty(JToken? value) => value is JValue { Value: null or "" };

    /// <summary>The value in the notation of the old one, and that one itself if both say the same.</summary>
    private static JToken Adapt(JToken value, JToken old) => (value, old) switch
    {
        (JObject cells, JObject oldCells) => Adapt(cells, oldCells, []),
        (JArray list, JArray { Count: > 0 } oldList) =>
            new JArray(list.Select((item, index) => Adapt(item, oldList[Math.Min(index, oldList.Count - 1)]))),
        (JValue cell, JValue oldCell) => Adapt(TableValue.Text(cell.Value), oldCell) ?? cell,
        _ => value,
    };

    /// <summary>Null when the text is no value of the old one's type.</summary>
    private static JValue? Adapt(string text, JValue old)
    {
        switch (old.Value)
        {
            case long or double when text.TryReadDecimal(out var number):
                if (number == (double)old) return old;
                return long.TryParse(text, out var whole) ? new JValue(whole) : new JValue(number);
            case bool when bool.TryParse(text, out var flag):
                return new JValue(flag);
            case string oldText when WithLineBreaks(text) == WithLineBreaks(oldText):
                return old;
            default:
                return null;
        }
    }

    // Spreadsheets may hold a line break as "\n".
    private static string WithLineBreaks(string text) => text.Replace("\\n", "\n");

    private static string Compact(JToken json) => json switch
    {
        JObject cells => $"{{{string.Join(", ", cells.Properties().Select(Compact))}}}",
        JProperty cell => $"{JsonConvert.ToString(cell.Name)}: {Compact(cell.Value)}",
        JArray list => $"[{string.Join(", ", list.Select(Compact))}]",
        _ => json.ToString(Formatting.None),
    };
}
