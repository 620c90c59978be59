using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>Runs a game as a desktop program, from its arguments to its exit code.</summary>
public static class Host
{
    private static readonly PosixSignal[] EndingSignals = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP];

    /// <summary>The first picture of the game is due. For tools that drive the real program, as the benchmarks do.</summary>
    public static event Action<GameWindow>? Starting;

    /// <param name="programName">Also names the folder among the user's data.</param>
    /// <param name="start">Builds the game in the world, on a worker while the window opens.</param>
    public static int Run(string[] arguments, string programName, WindowOptions options, Action<World> start) => Reporting(() =>
    {
        ProcessTuning.TuneAllocator();
        var line = new CommandLine(arguments, $"""
            Usage: {programName} [--data DIR] [--size WIDTHxHEIGHT] [--link URL]
              --data  the folder for the save, the settings and the log
              --size  the size of the window, which otherwise fits the screen
              --link  the link that led here, such as one from another game
            """, ["--data", "--size", "--link"]);
        options = options with { Size = line.SizeOf("--size") ?? options.Size };
        var folder = Path.GetFullPath(line["--data"] ?? Path.Combine(UserDataFolder, programName));

        using var folderLock = new DataFolderLock(folder);
        ProcessTuning.CompileAhead(folder);
        var link = line["--link"];
        var setUp = Task.Run(() => SetUp(WorldOptions.ForThisMachine(folder, new DesktopShell()) with { LaunchUrl = link }, start));
        using var window = new GameWindow(options);
        using var signals = CloseOnSignals(window);
        var loading = Task.Run(async () => Load(await setUp));
        window.Rehearse();
        ExecutionContext.Restore(loading.GetAwaiter().GetResult());
        using var world = World.Current;
        using var lostFailures = world.LogUnobservedTasks();
        window.Show(world);
        Starting?.Invoke(window);
        window.Run();
        world.Quit();
        Log.Info($"Closed after {Time.FrameCount} frames and {window.Taps} taps.");
        return 0;
    });

    /// <summary>Runs a program's main part; when it cannot run here, says why and gives a failing exit code.</summary>
    public static int Reporting(Func<int> main)
    {
        try
        {
            return main();
        }
        catch (HostException exception)
        {
            Console.Error.WriteLine(exception.Message);
            return 1;
        }
    }

    /// <returns>What the main thread takes over: the world as the current one, and the culture that the game has chosen.</returns>
    private static ExecutionContext SetUp(WorldOptions options, Action<World> start) => Log.Guard(new World(options), start, "the start")
        ? ExecutionContext.Capture()!
        : throw new HostException($"The game could not start; see {options.LogFile}.");

    // A game reads its save in its first frame, so that one runs only once it is certain that there is a window.
    private static ExecutionContext Load(ExecutionContext game)
    {
        ExecutionContext.Run(game, static _ => World.Current.Step(0), null);
        return game;
    }

    private static string UserDataFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    private static IDisposable CloseOnSignals(GameWindow window) => R3.Disposable.Combine([.. EndingSignals.Select(signal =>
        PosixSignalRegistration.Create(signal, context =>
        {
            context.Cancel = true;
            window.Close();
        }))]);
}
