using System.Diagnostics;

namespace Endurance;

/// <summary>One run of the real program, in a window on the current X display.</summary>
internal sealed class RealProgram : IDisposable
{
    public const int Width = 270, Height = 480;

    private static readonly TimeSpan Timeout = TimeSpan.FromMinutes(2), PollInterval = TimeSpan.FromMilliseconds(20);

    private readonly Process _process;
    private readonly string _logPath;

    public RealProgram(string dataFolder)
    {
        if (Environment.GetEnvironmentVariable("DISPLAY") is null)
            throw new HostException("This trial needs an X display; use xvfb-run -a.");
        _logPath = Path.Combine(dataFolder, "log.txt");
        if (File.Exists(_logPath)) File.Delete(_logPath);

        string[] arguments = ["--data", dataFolder, "--size", $"{Width}x{Height}"];
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "StartWithNothing"), arguments);
        // Random clicks must not make noise or open a browser.
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        start.Environment["PATH"] = "";
        start.Environment.TryAdd("SDL_VIDEO_DRIVER", "x11");
        _process = Process.Start(start)!;
    }

    public bool HasEnded => _process.HasExited;

    public int ExitCode => _process.ExitCode;

    public string LogText => File.Exists(_logPath) ? File.ReadAllText(_logPath) : "";

    private string Window => field ??= Tool.Run("xdotool", "search", "--onlyvisible", "--pid", $"{_process.Id}").Split('\n')[0];

    /// <summary>Waits for the condition. Throws when the program ends before that, or after a timeout.</summary>
    public void Await(Func<bool> condition, string what)
    {
        var waited = Stopwatch.StartNew();
        while (!condition())
        {
            if (waited.Elapsed > Timeout || HasEnded && !condition())
                throw new FaultException($"The program {(HasEnded ? $"ended with {ExitCode}" : "hangs")} before {what}.\n{LogText}");
            Thread.Sleep(PollInterval);
        }
    }

    public void AwaitWindow() => Await(() => Tool.Succeeds("xdotool", "search", "--onlyvisible", "--pid", $"{_process.Id}"), "its window");

    public void Click(int x, int y) => Tool.Succeeds("xdotool", "mousemove", "--window", Window, $"{x}", $"{y}", "click", "1");

    /// <summary>Sends SIGTERM. The game then saves and ends.</summary>
    public void AskToEnd() => Tool.Succeeds("sh", "-c", $"kill -TERM {_process.Id}");

    /// <summary>Sends SIGKILL. Can be called from any thread.</summary>
    public void Kill() => _process.Kill();

    public void Dispose()
    {
        Kill();
        _process.WaitForExit();
        _process.Dispose();
    }
}
