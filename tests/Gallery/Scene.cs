namespace Gallery;

/// <summary>
/// A window or a widget on its own, with made-up data. Derive from it anywhere in this project; the class's name, without
/// a closing "Scene", is the scene's name. It gets a fresh world with an empty data folder.
/// </summary>
public abstract class Scene
{
    private Stage _stage = null!;

    /// <summary>What happens after the first picture; each step gives a further one.</summary>
    protected virtual IEnumerable<Step> Steps => [];

    /// <summary>How long the world runs before the first picture, so that everything has come in.</summary>
    protected virtual double Seconds => 1;

    protected static World World => World.Current;

    protected TestGame Game => _stage.Game ?? throw new InvalidOperationException("The scene has no game; call StartGame in Build.");

    /// <summary>The building of the scene, then its own steps. These are asked for only when it has been built.</summary>
    internal IEnumerable<Step> StepsOn(Stage stage)
    {
        _stage = stage;
        yield return new Step("", Build, Seconds);
        foreach (var step in Steps) yield return step;
    }

    /// <summary>Puts the scene into the world. It may step frames and tap.</summary>
    protected abstract void Build();

    /// <summary>Starts the whole game in place of the empty world: <c>StartGame(TestGame.Playing)</c>.</summary>
    protected TestGame StartGame(Func<TestSetup, TestGame> start, TestSetup? setup = null) =>
        _stage.StartGame(start, setup ?? new TestSetup());

    protected static void Show(params IEnumerable<GameObject> objects)
    {
        foreach (var shown in objects) World.Canvas.AddChild(shown);
    }
}

/// <summary>Something that happens in a scene, such as "tap buy", and how long the world runs before its picture.</summary>
public sealed record Step(string Name, Action Act, double Seconds = 1);
