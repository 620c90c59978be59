namespace Game.Data.Checks;

/// <summary>Looks through some tables for what would go wrong in play. Every class derived from it is found and run.</summary>
public abstract class DataCheck
{
    public abstract void Run(ResourceService tables, DataReport report);
}

/// <summary>A fault in the data, with its remedy.</summary>
public sealed record DataFault(string Table, string Row, string Problem)
{
    public override string ToString() => $"{Table}.json, {Row}: {Problem}";
}
