namespace Benchmarks.Trials;

/// <summary>The memory of this process in megabytes. On other systems than Linux, both figures are the working set.</summary>
internal static class Memory
{
    private const string Summary = "/proc/self/smaps_rollup";

    /// <summary>Memory that is shared with other processes is divided by their number.</summary>
    public static double Proportional => Read("Pss:");

    public static double Resident => Read("Rss:");

    private static double Read(string entry)
    {
        if (!File.Exists(Summary)) return Environment.WorkingSet / 1048576.0;
        var line = File.ReadLines(Summary).First(line => line.StartsWith(entry, StringComparison.Ordinal));
        return int.Parse(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)[1]) / 1024.0;
    }
}
