namespace Game.Data.Checks;

/// <summary>Runs every <see cref="DataCheck"/>.</summary>
public static class DataChecks
{
    private const int MostLoggedFaults = 20;

    public static IReadOnlyList<DataFault> Run(ResourceService tables)
    {
        var report = new DataReport(tables);
        foreach (var kind in TwSharp.GetTypesAssignableFrom<DataCheck>()) ((DataCheck)Activator.CreateInstance(kind)!).Run(tables, report);
        return report.Faults;
    }

    public static void Report(ResourceService tables)
    {
        if (Run(tables) is { Count: > 0 } faults)
            Log.Warning($"The data has {faults.Count} faults:\n{string.Join('\n', faults.Take(MostLoggedFaults))}");
    }
}
