using Benchmarks;
using Benchmarks.Trials;

const string Usage = """
    Usage: Benchmarks [short] [--size WIDTHxHEIGHT]
      short   a little of everything and no published copy: it shows that all can be measured, not how fast it is
      --size  of the window; the limits are meant for 540x960, a release build and software OpenGL on one thread
    """;

if (Trial.IsAsked) return BareWindow.Run(args);

return Host.Reporting(() =>
{
    var line = new CommandLine(args, Usage, ["--size"], takesWords: true);
    if (line.Words is not ([] or ["short"])) throw new HostException(Usage);

    var (width, height) = line.SizeOf("--size") ?? (540, 960);
    new Survey($"{width}x{height}", isShort: line.Words is not []).Run();
    return 0;
});
