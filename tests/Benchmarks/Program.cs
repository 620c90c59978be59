/*
 * Parses the command line and runs either a comparison with another build or the full survey. The
 * same executable also serves as the bare window that the survey measures, so it first checks
 * whether it was started for a trial.
 */
using Benchmarks;
using Benchmarks.Trials;

const string Usage = """
    Usage: Benchmarks [short] [--size WIDTHxHEIGHT] [--beside PROGRAM]
      short     a quick run without the published program, to test the benchmarks themselves; its figures mean little
      --size    of the window; the limits are meant for 540x960, a release build and software OpenGL
      --beside  another build of the game, published; only compares the start of both and their processor time while
                they are left open, which takes six minutes
    """;

// This must precede the parsing, since a trial's arguments are not those of the usage text.
if (Trial.IsAsked) return BareWindow.Run(args);

return Host.RunReportingErrors(() =>
{
    var line = new CommandLine(args, Usage, ["--size", "--beside"], takesWords: true);
    if (line.Words is not ([] or ["short"])) throw new HostException(Usage);

    var (width, height) = line.SizeOf("--size") ?? (540, 960);
    var size = $"{width}x{height}";
    if (line["--beside"] is { } other) new Comparison(other, size).Run();
    else new Survey(size, isShort: line.Words is not []).Run();
    return 0;
});
