using System.Diagnostics;
using System.Globalization;
using Game.Screens.Main.MainMenu;

namespace Benchmarks.Trials;

/// <summary>Runs inside the started program, in its own window and at its own frame rate, and prints what it measures.</summary>
internal abstract class Trial
{
    private const string Variable = "BENCHMARK_TRIAL";
    private const double MaxSecondsToWait = 60;

    private long _launchedAt;
    private double _pace;

    public static bool IsAsked => Environment.GetEnvironmentVariable(Variable) is not null;

    protected GameWindow Window { get; private set; } = null!;

    protected static World World => World.Current;

    protected static ViewService Windows => Get<ViewService>();

    protected static ViewType TopWindow => Windows.LatestTopVisibleView.CurrentValue;

    protected double SecondsSinceLaunch => Stopwatch.GetElapsedTime(_launchedAt).TotalSeconds;

    /// <param name="pace">Below 1, the trial runs for only that share of its usual time.</param>
    public static void Ask<T>(ProcessStartInfo launch, double pace) where T : Trial
    {
        launch.Environment["DOTNET_STARTUP_HOOKS"] = typeof(Trial).Assembly.Location;
        launch.Environment[Variable] = FormattableString.Invariant($"{typeof(T).FullName} {pace} {Stopwatch.GetTimestamp()}");
    }

    /// <summary>An error in the program's log fails the trial, because the figures would then be wrong.</summary>
    public static void RunAsked(GameWindow window)
    {
        var words = Environment.GetEnvironmentVariable(Variable)!.Split(' ');
        var trial = (Trial)Activator.CreateInstance(Type.GetType(words[0])!)!;
        trial.Window = window;
        trial._pace = double.Parse(words[1], CultureInfo.InvariantCulture);
        trial._launchedAt = long.Parse(words[2]);
        var errors = new List<LogEntry>();
        Log.Received += entry =>
        {
            if (entry.Level == LogLevel.Error) errors.Add(entry);
        };

        foreach (var figure in trial.Measure()) Console.WriteLine(figure.ToLine());
        if (errors.Count > 0) throw new HostException($"The program logged errors:\n{string.Join('\n', errors.Take(10))}");
        window.Close();
    }

    protected abstract IEnumerable<Figure> Measure();

    protected static T Get<T>() where T : notnull => BootstrapInstaller.instance.Container.Resolve<T>();

    protected int Paced(int count) => (int)Math.Ceiling(count * _pace);

    protected void RunUntil(Func<bool> condition)
    {
        var deadline = SecondsSinceLaunch + MaxSecondsToWait;
        Window.Run(() =>
        {
            if (SecondsSinceLaunch > deadline) throw new HostException("The program does not respond.");
            return condition();
        });
    }

    /// <param name="inEach">Called before each frame.</param>
    protected void RunFor(double seconds, Action? inEach = null)
    {
        var end = SecondsSinceLaunch + seconds * _pace;
        Window.Run(() =>
        {
            inEach?.Invoke();
            return SecondsSinceLaunch > end;
        });
    }

    protected void GoHome()
    {
        Windows.Show(new MainMenuWindowView.Data(), clearStack: true);
        RunUntil(() => Windows.IsIdle);
    }

    /// <param name="beforeEach">Called with the number of each frame. Its time is added to that of the frame.</param>
    protected Frames Record(int count, Action<int>? beforeEach = null) => new(Window, count, beforeEach);

    protected static void Tap(GameObject target)
    {
        Pointer.Press(target.CanvasRect.Centre);
        Pointer.Release(target.CanvasRect.Centre);
        Pointer.Leave();
    }
}
