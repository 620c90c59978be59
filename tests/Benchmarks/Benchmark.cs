namespace Benchmarks;

/// <summary>Something to measure. Derive from it anywhere in this project; each one runs in a process of its own.</summary>
internal abstract class Benchmark
{
    public static SortedDictionary<string, Type> All { get; } = new(typeof(Benchmark).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Benchmark)) && !type.IsAbstract)
        .ToDictionary(type => type.Name));

    public abstract IEnumerable<Figure> Measure(Run run);
}

/// <param name="LaunchedAt">When the process was asked for, as a stopwatch timestamp.</param>
internal sealed record Run(long LaunchedAt, (int Width, int Height) WindowSize);

/// <summary>A result. It is printed beside the bare window's figure of the same name.</summary>
/// <param name="Limit">What it should stay under.</param>
internal sealed record Figure(string Name, double Value, string Unit, double? Limit = null);
