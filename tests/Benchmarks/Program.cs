using Benchmarks;

const string Usage = """
    Usage: Benchmarks [--size WIDTHxHEIGHT] [NAME...]
      --size  of the window; the limits are meant for 540x960, a release build and software OpenGL on one thread
      NAME    only these benchmarks
    """;

return Host.Reporting(() =>
{
    var line = new CommandLine(args, Usage, [Runner.SizeOption, Runner.MeasureOption, Runner.LaunchedOption], takesWords: true);
    if (line.Words.Except(Benchmark.All.Keys).FirstOrDefault() is { } unknown)
        throw new HostException($"No benchmark is called '{unknown}'. There are: {string.Join(", ", Benchmark.All.Keys)}");

    var size = line.SizeOf(Runner.SizeOption) ?? (540, 960);
    if (line[Runner.MeasureOption] is { } name) Runner.Measure(name, new Run(long.Parse(line[Runner.LaunchedOption] ?? "0"), size));
    else Runner.Report(line.Words is [] ? Benchmark.All.Keys : line.Words, size);
    return 0;
});
