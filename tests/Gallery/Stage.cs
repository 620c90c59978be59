namespace Gallery;

/// <summary>Where one scene plays: an empty world with a data folder of its own, or the whole game, in a window or without.</summary>
public sealed class Stage : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("gallery-");
    private readonly List<string> _errors = [];
    private readonly WorldOptions _options;
    private readonly GameWindow? _window;

    public Stage(WorldOptions options, GameWindow? window = null)
    {
        (_options, _window) = (options, window);
        Follow(new World(options with { DataFolder = _folder.FullName }));
    }

    public World World { get; private set; } = null!;

    /// <summary>Null unless the scene has started the whole game.</summary>
    public TestGame? Game { get; private set; }

    /// <summary>The first step builds the scene.</summary>
    public IEnumerable<Step> StepsOf(string scene) => SceneCatalogue.Create(scene).StepsOn(this);

    /// <summary>Plays the whole scene, and stops after each step with the name for its picture.</summary>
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

    /// <summary>The game brings a world of its own, and a new one with every restart; the stage follows it.</summary>
    public TestGame StartGame(Func<TestSetup, TestGame> start, TestSetup setup)
    {
        World.Dispose();
        Game = start(setup with
        {
            World = setup.World with { PixelSize = _options.PixelSize, SystemCulture = _options.SystemCulture, Shell = _options.Shell },
            Services = services =>
            {
                Follow(World.Current);
                setup.Services?.Invoke(services);
            },
        });
        _errors.Clear();
        return Game;
    }

    /// <summary>Ends the scene.</summary>
    /// <returns>The errors that it logged without expecting them.</returns>
    public IReadOnlyList<string> Close()
    {
        try
        {
            Game?.Dispose();
        }
        catch (InvalidOperationException complaint)
        {
            _errors.Add(complaint.Message);
        }

        World.Dispose();
        if (Directory.Exists(_folder.FullName)) _folder.Delete(recursive: true);
        return _errors;
    }

    public void Dispose() => Close();

    private void Follow(World world)
    {
        World = world;
        _window?.Show(world);

        // A game that has started judges its log by itself.
        Log.Received += entry =>
        {
            if (entry.Level == LogLevel.Error && Game is null) _errors.Add(entry.ToString());
        };
    }
}
