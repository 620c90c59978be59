using System.Diagnostics;
using Benchmarks.Trials;

namespace Benchmarks;

/// <summary>A program that is measured, with its own data folder. Each trial starts it anew.</summary>
internal sealed class Subject(string program, string size, string? save = null) : IDisposable
{
    public static readonly string ProgramName = "StartWithNothing" + (OperatingSystem.IsWindows() ? ".exe" : "");

    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("benchmark-");

    /// <summary>The game's program, which the build copies to the folder of the benchmarks.</summary>
    public static string Built => Path.Combine(AppContext.BaseDirectory, ProgramName);

    /// <summary>Runs the program as a player does, with its own number of renderer threads.</summary>
    /// <param name="measuresFrames">
    /// Lets the driver show frames without waiting for the display. Otherwise each of them seems to take a sixtieth of a second.
    /// </param>
    public List<Figure> Measure<T>(double pace = 1, bool measuresFrames = false) where T : Trial
    {
        if (save is not null)
        {
            // Without the backup of the last trial, which would make this save look damaged.
            var folder = Path.Combine(_data.FullName, SaveService.FOLDER_NAME);
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
            Directory.CreateDirectory(folder);
            File.WriteAllText(Path.Combine(folder, SaveService.FILE_NAME + ".txt"), save);
        }

        var launch = new ProcessStartInfo(program, ["--data", _data.FullName, "--size", size]) { WorkingDirectory = Path.GetTempPath() };
        if (measuresFrames) launch.Environment.TryAdd("vblank_mode", "0");
        Trial.Ask<T>(launch, pace);
        return [.. OutputOf(launch).Split('\n', StringSplitOptions.TrimEntries).Select(Figure.FromLine).OfType<Figure>()];
    }

    public void Dispose() => _data.Delete(recursive: true);

    public static string OutputOf(ProcessStartInfo launch)
    {
        launch.RedirectStandardOutput = true;
        launch.RedirectStandardError = true;
        using var process = Process.Start(launch)!;
        var errors = process.StandardError.ReadToEndAsync();
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? output : throw new HostException($"{output}{errors.Result}{launch.FileName} failed.");
    }
}
