namespace Endurance.RandomPlay;

/// <summary>Measures the size of the heap during one run of the game, whenever only the main screen is open.</summary>
internal sealed class MemoryWatch
{
    // The cached windows have lists of varying length, and pictures are cached too, so a little growth is no leak.
    private const double MaxGrowthMegabytes = 3;

    // A shorter run ends before every window has been opened once, and is not checked.
    private const int MinMeasurementsPerQuarter = 5;

    private readonly List<double> _megabytes = [];

    public void Measure() => _megabytes.Add(GC.GetTotalMemory(forceFullCollection: true) / (1024.0 * 1024));

    /// <summary>Compares the second quarter of the run with the last one. During the first quarter, the caches are filled.</summary>
    public void Check(Findings findings)
    {
        var quarter = _megabytes.Count / 4;
        if (quarter < MinMeasurementsPerQuarter) return;

        var early = _megabytes.Skip(quarter).Take(quarter).Average();
        var late = _megabytes.TakeLast(quarter).Average();
        findings.KeepLargest("MB on the heap at the end", late);
        findings.KeepLargest("MB gained in the last run", late - early);
        Console.WriteLine($"MB on the heap during the last run: {string.Join(' ', _megabytes.Select(size => $"{size:0.0}"))}");
        if (late - early > MaxGrowthMegabytes) throw new FaultException($"Memory has grown from {early:0.0} to {late:0.0} MB.");
    }
}
