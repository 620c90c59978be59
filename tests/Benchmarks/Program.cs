using Benchmarks;
using Benchmarks.Trials;

const string Usage = """
    Usage: Benchmarks [short] [--size WIDTHxHEIGHT] [--beside PROGRAM]
      short     a quick run without the published program, to test the benchmarks themselves; its figures mean little
      --size    of the window; the limits are meant for 540x960, a release build and software OpenGL on one thread
      --beside  another build of the game; only compares the processor time of both while they are left open,
                which takes three minutes
    """;

if (Trial.IsAsked) return BareWindow.Run(args);

return Host.RunReportingErrors(() =>
{
    var line = new CommandLine(args, Usage, ["--size", "--beside"], takesWords: true);
    if (line.Words is not ([] or ["short"])) throw new HostException(Usage);

    var (width, height) = line.SizeOf("--size") ?? (540, 960);
    var survey = new Survey($"{width}x{height}", isShort: line.Words is not []);
    if (line["--beside"] is { } other) survey.CompareLeftOpen(other);
    else survey.Run();
    return 0;
});
