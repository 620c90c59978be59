using System.Diagnostics;
using System.Reflection;
using Benchmarks.Trials;

namespace Benchmarks;

/// <summary>A program that is measured, with its own data folder. Each trial starts it anew.</summary>
internal sealed class Subject(string program, string size, string? save = null) : IDisposable
{
    private static readonly string ProgramName = "StartWithNothing" + (OperatingSystem.IsWindows() ? ".exe" : "");

    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("benchmark-");

    /// <summary>The game's program, which the build copies to the folder of the benchmarks.</summary>
    public static string Built => Path.Combine(AppContext.BaseDirectory, ProgramName);

    /// <returns>The published program.</returns>
    public static string Publish(string folder)
    {
        var project = typeof(Subject).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Single(entry => entry.Key == "Desktop");
        OutputOf(new("dotnet", ["publish", project.Value!, "--disable-build-servers", "-o", folder]));
        return Path.Combine(folder, ProgramName);
    }

    /// <summary>What the program has logged since its last start.</summary>
    public string Log => File.Exists(LogPath) ? File.ReadAllText(LogPath) : "";

    private string LogPath => Path.Combine(_data.FullName, "log.txt");

    /// <summary>Starts the program as a player does, without a trial.</summary>
    public Process Open()
    {
        File.Delete(LogPath);
        return Process.Start(PrepareLaunch())!;
    }

    public List<Figure> Measure<T>(double pace = 1) where T : Trial
    {
        var launch = PrepareLaunch();
        launch.Environment.TryAdd("LP_NUM_THREADS", "1");

        // Without this, the driver waits for the display, and each frame seems to take a sixtieth of a second.
        launch.Environment.TryAdd("vblank_mode", "0");
        Trial.Ask<T>(launch, pace);
        return [.. OutputOf(launch).Split('\n', StringSplitOptions.TrimEntries).Select(Figure.FromLine).OfType<Figure>()];
    }

    public void Dispose() => _data.Delete(recursive: true);

    private ProcessStartInfo PrepareLaunch()
    {
        if (save is not null)
        {
            var folder = _data.CreateSubdirectory(SaveService.FOLDER_NAME);
            File.WriteAllText(Path.Combine(folder.FullName, SaveService.FILE_NAME + ".txt"), save);
        }

        return new ProcessStartInfo(program, ["--data", _data.FullName, "--size", size]) { WorkingDirectory = Path.GetTempPath() };
    }

    private static string OutputOf(ProcessStartInfo launch)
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
