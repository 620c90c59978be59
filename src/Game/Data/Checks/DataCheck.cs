namespace Game.Data.Checks;

/// <summary>Checks some of the balance tables for faults. Subclasses are found by reflection and run by <see cref="DataChecks"/>.</summary>
public abstract class DataCheck
{
    public abstract void Run(ResourceService tables, DataReport report);
}

/// <summary>A fault in the data. <paramref name="Problem"/> also says how to repair it.</summary>
public sealed record DataFault(string Table, string Row, string Problem)
{
    public override string ToString() => $"{Table}.json, {Row}: {Problem}";
}
