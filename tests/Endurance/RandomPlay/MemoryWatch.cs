namespace Endurance.RandomPlay;

/// <summary>Follows what stays on the heap through one sitting, measured whenever only the main screen is open.</summary>
internal sealed class MemoryWatch
{
    // The lists of the windows that are kept grow and shrink with the game, and pictures stay once met: a little growth is no leak.
    private const double MostGrowthMegabytes = 2;

    // A shorter sitting is over before every window has been open once, and is not judged.
    private const int LeastMeasurementsInAQuarter = 5;

    private readonly List<double> _megabytes = [];

    public void Measure() => _megabytes.Add(GC.GetTotalMemory(forceFullCollection: true) / (1024.0 * 1024));

    /// <summary>Compares the second quarter of the sitting with the last; the first fills the caches.</summary>
    public void Judge(Findings findings)
    {
        var quarter = _megabytes.Count / 4;
        if (quarter < LeastMeasurementsInAQuarter) return;

        double early = _megabytes.Skip(quarter).Take(quarter).Average(), late = _megabytes.TakeLast(quarter).Average();
        findings.KeepLargest("MB on the heap at the end", late);
        findings.KeepLargest("MB gained in the last sitting", late - early);
        Console.WriteLine($"MB on the heap through the last sitting: {string.Join(' ', _megabytes.Select(size => $"{size:0.0}"))}");
        if (late - early > MostGrowthMegabytes) throw new FaultException($"Memory has grown from {early:0.0} to {late:0.0} MB.");
    }
}
