using System.Runtime.InteropServices;

namespace Engine.Hosting;

/// <summary>Runs a game as a desktop program, from its arguments to its exit code.</summary>
public static class Host
{
    private const string Tools = "--tools";

    private static readonly PosixSignal[] EndingSignals = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP];

    /// <summary>Raised before the first frame of the game. For tools that control the real program, such as the benchmarks.</summary>
    public static event Action<GameWindow>? Starting;

    /// <param name="programName">Also the name of the folder in the user's data.</param>
    /// <param name="start">Creates the game in the world, or the developer tools if the world's options say that it is not
    /// playing. It runs on a worker thread while the window opens.</param>
    public static int Run(string[] arguments, string programName, WindowOptions options, Action<World> start) => RunReportingErrors(() =>
    {
        ProcessTuning.TuneAllocator();
        ProcessTuning.AvoidRendererThreads();
        ProcessTuning.UnsetEmptyLanguages();
        ProcessTuning.AcceptUnreadableLanguages();
        var line = new CommandLine(arguments, $"""
            Usage: {programName} [--data DIR] [--size WIDTHxHEIGHT] [--link URL] [--tools]
              --data  the folder for the save, the settings and the log
              --size  the size of the window, which otherwise fits the screen
              --link  the link that led here, such as one from another game
              --tools the developer's tools in place of the game; they edit the assets of the source code
            """, ["--data", "--size", "--link"], switches: Tools);
        options = options with { Size = line.SizeOf("--size") ?? options.Size };
        var folder = Path.GetFullPath(line["--data"] ?? Path.Combine(UserDataFolder, programName));
        var isPlaying = !line.Has(Tools);
        if (!isPlaying)
        {
            if (!AssetFolder.TryUseOriginal()) throw new HostException($"{Tools} needs a program that was built in its source folder.");
            folder = Path.Combine(folder, "Tools");
        }

        using var folderLock = new DataFolderLock(folder);
        var worldOptions = WorldOptions.ForThisMachine(folder, new DesktopShell(), isPlaying) with
        {
            LaunchUrl = line["--link"],
            ClaimDataFolder = folderLock.Claim,
        };
        var setUp = Task.Run(() => SetUp(worldOptions, start));
        using var window = new GameWindow(options);
        using var signals = CloseOnSignals(window);
        var loading = Task.Run(async () => Load(await setUp));
        window.WarmUp();
        ExecutionContext.Restore(loading.GetAwaiter().GetResult());
        using var world = World.Current;
        using var unobservedTasks = world.LogUnobservedTasks();
        window.Show(world);
        Starting?.Invoke(window);
        window.Run();
        window.Ending.EndSoon();
        window.Hide();
        world.Quit();
        Log.Info($"Closed after {Time.FrameCount} frames and {window.Taps} taps.");
        return 0;
    }, options.Title);

    /// <summary>
    /// Runs a program's main part. A <see cref="HostException"/> is written to the error output, and the exit code is 1. Help is written to
    /// the standard output, and the exit code is 0.
    /// </summary>
    /// <param name="title">With a title, the message is shown in a box when nobody reads the output, as after a start from a menu.</param>
    public static int RunReportingErrors(Func<int> main, string? title = null)
    {
        try
        {
            return main();
        }
        catch (HostException exception)
        {
            var isSeen = ProgramOutput.Write(exception.Message, isError: !exception.IsHelp);
            if (title is not null && !isSeen) NativeWindow.ShowMessage(title, exception.Message);
            return exception.IsHelp ? 0 : 1;
        }
    }

    /// <returns>The context for the main thread, with the current world and the culture that the game has chosen.</returns>
    private static ExecutionContext SetUp(WorldOptions options, Action<World> start) => Log.Guard(new World(options), start, "the start")
        ? ExecutionContext.Capture()!
        : throw new HostException($"The game could not start; see {options.LogFile}.");

    // The game loads its save in its first frame, so that frame runs only after the window has opened successfully.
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
            window.Ending.EndSoon();
            window.Close();
        }))]);
}
