using System.Diagnostics;
using System.Globalization;

namespace Benchmarks.Trials;

/// <summary>Runs inside the launched program, in its own window and at its own frame rate, and prints what it measures.</summary>
internal abstract class Trial
{
    private const string Variable = "BENCHMARK_TRIAL";
    private const double MostSecondsToWait = 60;

    private long _launchedAt;
    private double _pace;

    public static bool IsAsked => Environment.GetEnvironmentVariable(Variable) is not null;

    protected GameWindow Window { get; private set; } = null!;

    protected static World World => World.Current;

    protected double SecondsSinceLaunch => Stopwatch.GetElapsedTime(_launchedAt).TotalSeconds;

    /// <param name="pace">The share of the usual time that it may take.</param>
    public static void Ask<T>(ProcessStartInfo launch, double pace) where T : Trial
    {
        launch.Environment["DOTNET_STARTUP_HOOKS"] = typeof(Trial).Assembly.Location;
        launch.Environment[Variable] = FormattableString.Invariant($"{typeof(T).FullName} {pace} {Stopwatch.GetTimestamp()}");
    }

    /// <summary>An error in the program's log fails the trial: what was measured would not be the game.</summary>
    public static void RunAsked(GameWindow window)
    {
        var words = Environment.GetEnvironmentVariable(Variable)!.Split(' ');
        var trial = (Trial)Activator.CreateInstance(Type.GetType(words[0])!)!;
        trial.Window = window;
        (trial._pace, trial._launchedAt) = (double.Parse(words[1], CultureInfo.InvariantCulture), long.Parse(words[2]));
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
        var deadline = SecondsSinceLaunch + MostSecondsToWait;
        Window.Run(() => condition() || (SecondsSinceLaunch > deadline ? throw new HostException("The program does not go on.") : false));
    }

    /// <param name="beforeEach">Is told the number of the frame. Its time counts towards that frame.</param>
    protected Frames Record(int count, Action<int>? beforeEach = null) => new(Window, count, beforeEach);

    protected static void Tap(GameObject target)
    {
        Pointer.Press(target.CanvasRect.Centre);
        Pointer.Release(target.CanvasRect.Centre);
        Pointer.Leave();
    }
}
