namespace Gallery;

/// <summary>Runs one scene in an empty world or in the whole game, with or without a window. It has its own data folder.</summary>
public sealed class Stage : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gallery-");
    private readonly List<string> _errors = [];
    private readonly WorldOptions _options;
    private readonly GameWindow? _window;

    public Stage(WorldOptions options, GameWindow? window = null)
    {
        _options = options;
        _window = window;
        SetWorld(new World(options with { DataFolder = _folder.FullName }));
    }

    public World World { get; private set; } = null!;

    /// <summary>Null unless the scene has started the whole game.</summary>
    public TestGame? Game { get; private set; }

    /// <summary>The first step builds the scene.</summary>
    public IEnumerable<Step> StepsOf(string scene) => SceneCatalogue.Create(scene).StepsOn(this);

    /// <summary>Plays the whole scene. After each step it yields the name for a picture of that step.</summary>
    public IEnumerable<string> Play(string scene)
    {
        foreach (var (index, step) in StepsOf(scene).Index())
        {
            var succeeded = Log.Guard(step.Act, $"{scene} {step.Name}".Trim());
            World.Run(step.Seconds);
            yield return index == 0 ? scene : $"{scene}-{index}-{string.Concat(step.Name.Select(c => char.IsLetterOrDigit(c) ? c : '-'))}";
            if (!succeeded) yield break;
        }
    }

    /// <summary>Replaces the world by that of a new game. When the game restarts, it creates another world, which is also used.</summary>
    public TestGame StartGame(Func<TestSetup, TestGame> start, TestSetup setup)
    {
        World.Dispose();
        Game = start(setup with
        {
            World = setup.World with { PixelSize = _options.PixelSize, SystemCulture = _options.SystemCulture, Shell = _options.Shell },
            Services = services =>
            {
                SetWorld(World.Current);
                setup.Services?.Invoke(services);
            },
        });
        _errors.Clear();
        return Game;
    }

    /// <summary>Ends the scene.</summary>
    /// <returns>The unexpected errors in the log.</returns>
    public IReadOnlyList<string> Close()
    {
        try
        {
            Game?.Dispose();
        }
        catch (InvalidOperationException exception)
        {
            // TestGame throws this if its log contains unexpected errors.
            _errors.Add(exception.Message);
        }

        World.Dispose();
        if (Directory.Exists(_folder.FullName)) _folder.Delete(recursive: true);
        return _errors;
    }

    public void Dispose() => Close();

    private void SetWorld(World world)
    {
        World = world;
        _window?.Show(world);

        // The errors of a game are checked by TestGame.
        Log.Received += entry =>
        {
            if (entry.Level == LogLevel.Error && Game is null) _errors.Add(entry.ToString());
        };
    }
}
