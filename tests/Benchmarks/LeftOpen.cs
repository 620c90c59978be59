using System.Diagnostics;

namespace Benchmarks;

/// <summary>
/// Measures the processor time of the program while it is left open. It is controlled from outside, with xdotool on X11, so any build of
/// it can be measured.
/// </summary>
internal sealed class LeftOpen(string program, string size, double pace)
{
    private const int MovesPerSecond = 30;

    private static readonly string StartedMessage = GameApp.StartedMessage;

    // By then, the code that runs in each frame has been compiled, and the window draws less because there was no input.
    private readonly TimeSpan _settlingTime = TimeSpan.FromSeconds(25 * pace);
    private readonly TimeSpan _measuredTime = TimeSpan.FromSeconds(10 * pace);

    public static bool IsPossible => OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is not null
        && (Environment.GetEnvironmentVariable("PATH") ?? "").Split(':').Any(folder => File.Exists(Path.Combine(folder, "xdotool")));

    public IEnumerable<Figure> Measure()
    {
        // The game reports the earnings only after a longer absence.
        using (var subject = new Subject(program, size, Survey.LateSave(absence: TimeSpan.FromMinutes(1))))
        {
            using var game = Open(subject);
            yield return ProcessorTime(game, "left open: the main screen without input");
            using (var moves = MoveMouse())
            {
                yield return ProcessorTime(game, "left open: the main screen while the mouse moves");
                moves.Kill();
            }

            Run("mousemove", "0", "0");
            Run("windowfocus", Run("search", "--maxdepth", "0", "").Split('\n')[0]);
            yield return ProcessorTime(game, "left open: without the focus");
            Close(game);
        }

        using (var subject = new Subject(program, size, Survey.LateSave(absence: TimeSpan.FromHours(1))))
        {
            using var game = Open(subject);
            yield return ProcessorTime(game, "left open: the earnings after an absence");
            Close(game);
        }
    }

    private static void Close(Process game)
    {
        game.Kill();
        game.WaitForExit();
    }

    private static Process Start(params string[] arguments) =>
        Process.Start(new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true })!;

    private static string Run(params string[] arguments)
    {
        using var tool = Start(arguments);
        return tool.StandardOutput.ReadToEnd();
    }

    private Process Open(Subject subject)
    {
        var game = subject.Open();
        var waited = Stopwatch.StartNew();
        while (!subject.Log.Contains(StartedMessage))
        {
            if (game.HasExited || waited.Elapsed > TimeSpan.FromMinutes(1)) throw new HostException($"{program} does not start.");
            Thread.Sleep(100);
        }

        Run("search", "--onlyvisible", "--name", "^Start with Nothing$", "mousemove", "--window", "%1", "200", "200");
        Thread.Sleep(_settlingTime);
        return game;
    }

    /// <summary>Moves the mouse to and fro over the window.</summary>
    private Process MoveMouse()
    {
        var steps = (int)(2 * _measuredTime.TotalSeconds * MovesPerSecond);
        return Start([.. Enumerable.Range(0, steps).SelectMany(step => (string[])
            ["mousemove_relative", "--", step / MovesPerSecond % 2 == 0 ? "3" : "-3", "0", "sleep", $"{1.0 / MovesPerSecond:0.000}"])]);
    }

    private Figure ProcessorTime(Process game, string name)
    {
        var waited = Stopwatch.StartNew();
        var before = game.TotalProcessorTime;
        Thread.Sleep(_measuredTime);
        game.Refresh();
        return new Figure(name, 100 * (game.TotalProcessorTime - before) / waited.Elapsed, "%");
    }
}
