using Newtonsoft.Json;

namespace Game.Data.Tables;

/// <summary>Reads the rows of a table. An invalid row does not affect the others.</summary>
internal static class TableReader
{
    /// <summary>Logs an error and returns null when the text is not a JSON array.</summary>
    public static List<T>? Read<T>(string fileName, string text) where T : class
    {
        try
        {
            if (TableRow.TryReadAll<T>(text) is { } records) return records;
            if (TableRow.Split(text) is { } rows) return ReadRows<T>(fileName, rows);

            Log.Error("Deserialized list is null " + fileName);
        }
        catch (JsonException exception)
        {
            Log.Exception(exception);
            Log.Error($"Failed to parce {fileName}: List<{typeof(T).Name}> from {text}");
        }
        return null;
    }

    private static List<T> ReadRows<T>(string fileName, List<TableRow> rows)
    {
        var records = new List<T>(rows.Count);
        foreach (var row in rows)
        {
            try
            {
                records.Add((T)row.Read(typeof(T)));
            }
            catch (FormatException exception)
            {
                Log.Error($"{fileName}.json, line {row.Line}: the row is skipped; mend or remove it. {exception.Message}");
            }
        }
        return records;
    }
}
