namespace Game.Data.Checks;

/// <summary>Runs every <see cref="DataCheck"/>.</summary>
public static class DataChecks
{
    private const int MaxLoggedFaults = 20;

    public static IReadOnlyList<DataFault> Run(ResourceService tables)
    {
        var report = new DataReport(tables);
        foreach (var type in TwSharp.GetTypesAssignableFrom<DataCheck>())
        {
            var check = (DataCheck)Activator.CreateInstance(type)!;
            Log.Guard(() => check.Run(tables, report), type.Name);
        }

        return report.Faults;
    }

    public static void Report(ResourceService tables)
    {
        if (Run(tables) is { Count: > 0 } faults)
            Log.Warning($"The data has {faults.Count} faults:\n{string.Join('\n', faults.Take(MaxLoggedFaults))}");
    }
}
