namespace Game.Data.Checks;

/// <summary>Collects the faults that the checks find.</summary>
public sealed class DataReport(ResourceService tables)
{
    internal List<DataFault> Faults { get; } = [];

    internal ResourceService Tables => tables;

    /// <summary>Each row of a table with its <see cref="RowCheck"/>: <c>foreach (var (job, check) in report.Rows(jobs))</c>.</summary>
    public IEnumerable<(T Row, RowCheck Check)> Rows<T>(CollectionRepository<T> table) where T : class, IId =>
        table.Data.Values.Select(row => (row, Row(table.FileName, row.ID)));

    /// <summary>For faults that concern several rows, <paramref name="row"/> describes what was checked.</summary>
    public RowCheck Row(string table, string row) => new(this, table, row);
}
