using System.Diagnostics;

namespace Benchmarks.Trials;

/// <summary>
/// Measures the processor time of the program while it is left open after an absence. It moves the mouse with xdotool, on X11.
/// </summary>
internal sealed class LeftOpenTrial : Trial
{
    private const int MovesPerSecond = 30;

    // By then, the code that runs in each frame has been compiled, and the window draws less because there was no input.
    private const double SecondsToSettle = 25;
    private const double MeasuredSeconds = 10;

    public static bool IsPossible => OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is not null
        && (Environment.GetEnvironmentVariable("PATH") ?? "").Split(':').Any(folder => File.Exists(Path.Combine(folder, "xdotool")));

    protected override IEnumerable<Figure> Measure()
    {
        RunUntil(() => TopWindow == ViewType.WelcomeBack);

        // Keeps drones, offers and stories away, which come at random.
        using var quiet = Windows.AddHardDelayToken(new DelayToken(nameof(LeftOpenTrial)));
        Control("search", "--onlyvisible", "--name", "^Start with Nothing$", "mousemove", "--window", "%1", "200", "200");
        RunFor(SecondsToSettle);
        yield return ProcessorTime("the earnings after an absence", ViewType.WelcomeBack);

        GoHome();
        RunFor(SecondsToSettle);
        yield return ProcessorTime("the main screen without input", ViewType.MainMenuWindowView);
        using (var moves = MoveMouse())
        {
            yield return ProcessorTime("the main screen while the mouse moves", ViewType.MainMenuWindowView, isMouseMoving: true);
            moves.Kill();
        }

        Control("mousemove", "0", "0", "search", "--maxdepth", "0", "", "windowfocus");
        RunFor(SecondsToSettle);
        yield return ProcessorTime("the main screen without the focus", ViewType.MainMenuWindowView, hasFocus: false);
    }

    private static Process Start(params string[] arguments) => Process.Start("xdotool", arguments);

    private static void Control(params string[] arguments)
    {
        using var tool = Start(arguments);
        tool.WaitForExit();
        if (tool.ExitCode != 0) throw new HostException($"xdotool {string.Join(' ', arguments)} failed.");
    }

    /// <summary>Moves the mouse to and fro over the window.</summary>
    private Process MoveMouse() => Start([.. Enumerable.Range(0, (int)(2 * MeasuredSeconds * MovesPerSecond)).SelectMany(step => (string[])
        ["mousemove_relative", "--", step / MovesPerSecond % 2 == 0 ? "3" : "-3", "0", "sleep", $"{1.0 / MovesPerSecond:0.000}"])]);

    private Figure ProcessorTime(string name, ViewType window, bool hasFocus = true, bool isMouseMoving = false)
    {
        var pointer = Pointer.Position;
        var moves = 0;
        var launched = SecondsSinceLaunch;
        var before = Environment.CpuUsage.TotalTime;
        RunFor(MeasuredSeconds, () =>
        {
            if (TopWindow != window || Window.HasAttention != hasFocus)
                throw new HostException($"'{name}' cannot be measured: {TopWindow} is on top, and the focus is {Window.HasAttention}.");
            if (Pointer.Position != pointer) moves++;
            pointer = Pointer.Position;
        });
        var time = Environment.CpuUsage.TotalTime - before;
        if (moves > 0 != isMouseMoving) throw new HostException($"'{name}' cannot be measured: the mouse has moved {moves} times.");
        return new Figure($"left open: {name}", 100 * time.TotalSeconds / (SecondsSinceLaunch - launched), "%");
    }
}
