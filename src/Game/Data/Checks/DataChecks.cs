namespace Game.Data.Checks;

/// <summary>Runs every <see cref="DataCheck"/>.</summary>
public static class DataChecks
{
    private const int MostLoggedFaults = 20;

    /// <param name="languages">Those in which every text must exist; all supported ones when left out.</param>
    public static IReadOnlyList<DataFault> Run(ResourceService tables, IReadOnlyList<SystemLanguage>? languages = null)
    {
        var report = new DataReport(tables, languages ?? LocalizationService.SUPPORTED);
        foreach (var kind in TwSharp.GetTypesAssignableFrom<DataCheck>()) ((DataCheck)Activator.CreateInstance(kind)!).Run(tables, report);
        return report.Faults;
    }

    public static void Report(ResourceService tables)
    {
        if (Run(tables) is { Count: > 0 } faults)
            Log.Warning($"The data has {faults.Count} faults:\n{string.Join('\n', faults.Take(MostLoggedFaults))}");
    }
}
