/*
 * Report launches this executable once for each benchmark, and Measure, in the child, writes the
 * figures as JSON to standard output, where Launch reads them back. The option names are shared by
 * both sides.
 */
using System.Diagnostics;
using System.Text.Json;

namespace Benchmarks;

/// <summary>Starts a process for each benchmark, so that none finds code warmed up or memory taken by another.</summary>
internal static class Runner
{
    public const string MeasureOption = "--measure", LaunchedOption = "--launched-at", SizeOption = "--size";

    /// <summary>In the benchmark's own process.</summary>
    public static void Measure(string name, Run run)
    {
        // Needs a constructor without parameters on each benchmark in the table.
        var benchmark = (Benchmark)Activator.CreateInstance(Benchmark.All[name])!;
        // The JSON must stay on one line and be the last output, because the parent parses only
        // the last line.
        Console.WriteLine(JsonSerializer.Serialize(benchmark.Measure(run).ToList()));
    }

    public static void Report(IEnumerable<string> names, (int Width, int Height) size)
    {
        // Launched at most once, and only when a window benchmark needs the comparison.
        var bare = new Lazy<List<Figure>>(() => Launch(nameof(BareWindow), size));
        foreach (var name in names.Where(name => name != nameof(BareWindow)))
        {
            var beside = Benchmark.All[name].IsSubclassOf(typeof(WindowBenchmark)) ? bare.Value : [];
            Console.WriteLine($"\n{name,-44}{"measured",12}{"bare window",14}{"limit",12}");
            foreach (var figure in Launch(name, size))
            {
                string Text(double? value) => value is null ? "" : $"{value:0.##} {figure.Unit,-2}";
                var bareValue = beside.Find(other => other.Name == figure.Name)?.Value;
                // Reaching the limit already counts as over; without a limit the comparison with
                // null is false.
                var verdict = figure.Value >= figure.Limit ? "  OVER" : "";
                Console.WriteLine($"  {figure.Name,-42}{Text(figure.Value),12}{Text(bareValue),14}{Text(figure.Limit),12}{verdict}");
            }
        }
    }

    private static List<Figure> Launch(string name, (int Width, int Height) size)
    {
        string[] arguments =
            [MeasureOption, name, SizeOption, $"{size.Width}x{size.Height}", LaunchedOption, $"{Stopwatch.GetTimestamp()}"];
        var start = new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true };
        // TryAdd keeps a value that the caller's environment already sets.
        start.Environment.TryAdd("LP_NUM_THREADS", "1");
        using var process = Process.Start(start)!;
        // Read to the end before waiting, or a child that fills the pipe would block and never
        // exit.
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0
            ? JsonSerializer.Deserialize<List<Figure>>(output.Trim().Split('\n')[^1])!
            : throw new HostException($"The benchmark {name} failed.");
    }
}
