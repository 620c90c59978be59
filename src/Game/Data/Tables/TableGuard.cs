namespace Game.Data.Tables;

/// <summary>Keeps a good table from being replaced by one that has lost something on its way.</summary>
internal static class TableGuard
{
    /// <summary>Reads a new table as the game does, and throws an exception that says what is wrong and where.</summary>
    /// <param name="old">The table that would be replaced. It may be missing or unreadable.</param>
    public static void Check(string tableName, string table, string? old)
    {
        var rows = TableRow.Split(table) ?? [];
        var oldRows = TableRow.TrySplit(old) ?? [];
        if (rows.Count == 0 && oldRows.Count > 0) throw new FormatException("All rows are gone.");

        var lost = ColumnsOf(oldRows).Except(ColumnsOf(rows), StringComparer.OrdinalIgnoreCase).ToList();
        if (lost.Count > 0)
            throw new FormatException($"No row has {string.Join(", ", lost)}. If that is right, remove it from the old table first.");

        var types = ResourceService.RowTypesOf(tableName);
        for (var i = 0; i < rows.Count; i++)
        {
            var id = rows[i].Id ?? throw new FormatException($"Record {i + 1} has no ID.");
            foreach (var type in types)
            {
                try
                {
                    rows[i].Read(type);
                }
                catch (FormatException exception)
                {
                    throw new FormatException($"Row '{id}': {exception.Message}", exception);
                }
            }
        }
    }

    /// <summary>The ids that only the old table has. Their rows may have been removed on purpose.</summary>
    public static List<string> FindLostRows(string table, string? old) => [.. IdsOf(old).Except(IdsOf(table))];

    private static IEnumerable<string> IdsOf(string? table) => (TableRow.TrySplit(table) ?? []).Select(row => row.Id).OfType<string>();

    private static IEnumerable<string> ColumnsOf(List<TableRow> rows) =>
        rows.SelectMany(row => row.Cells.Properties()).Select(cell => cell.Name).Distinct();
}
