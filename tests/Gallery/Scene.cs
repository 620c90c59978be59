namespace Gallery;

/// <summary>
/// Shows one window or widget with made-up data. Every derived class in this project is a scene, whose name is that of the class without
/// the ending "Scene". Each scene gets a new world with an empty data folder.
/// </summary>
public abstract class Scene
{
    private Stage _stage = null!;

    /// <summary>What happens after the first picture. A picture is taken after each step.</summary>
    protected virtual IEnumerable<Step> Steps => [];

    /// <summary>How long the world runs before the first picture, so that the opening animations have ended.</summary>
    protected virtual double Seconds => 1;

    protected static World World => World.Current;

    protected TestGame Game => _stage.Game ?? throw new InvalidOperationException("The scene has no game; call StartGame in Build.");

    /// <summary>Returns <see cref="Build"/> as the first step, then <see cref="Steps"/>, which may need the finished scene.</summary>
    internal IEnumerable<Step> StepsOn(Stage stage)
    {
        _stage = stage;
        yield return new Step("", Build, Seconds);
        foreach (var step in Steps) yield return step;
    }

    /// <summary>Creates the objects of the scene. It may also run frames and tap.</summary>
    protected abstract void Build();

    /// <summary>Replaces the empty world by the whole game: <c>StartGame(TestGame.Playing)</c>.</summary>
    protected TestGame StartGame(Func<TestSetup, TestGame> start, TestSetup? setup = null) =>
        _stage.StartGame(start, setup ?? new TestSetup());

    protected static void Show(params IEnumerable<GameObject> objects)
    {
        foreach (var shown in objects) World.Canvas.AddChild(shown);
    }
}

/// <summary>Something that happens in a scene, such as "tap buy", and how long the world runs before its picture.</summary>
public sealed record Step(string Name, Action Act, double Seconds = 1);
