namespace Gallery;

/// <summary>The gallery for a person: a list of the scenes, and below each scene a strip that leads on and back.</summary>
internal sealed class Browser(GameWindow window, WorldOptions options)
{
    private const float RowHeight = 96, StripHeight = 56;

    private static readonly TextStyle Caption = new TextStyle(36, FontWeight.Bold).Centred.OneLine;
    private static readonly Color Plum = Color.Hex(0x6C2A86);

    private float _listOffset;

    public void Browse(string? scene)
    {
        for (scene ??= Choose(); scene is not null && !window.IsClosed; scene = Choose()) Visit(scene);
    }

    private static GameObject Link(string text, Place place, Color color, Action clicked)
    {
        var button = new Button();
        button.Clicked.Add(clicked);
        return new GameObject(text) { Place = place, Components = [new Box(color, 24), button], Children = [new Label(text, Caption)] };
    }

    private string? Choose()
    {
        if (window.IsClosed) return null;
        using var world = new World(options);
        window.Show(world);
        string? chosen = null;
        var rows = new GameObject("Rows")
        {
            Place = Place.Top(),
            Components = [new Column { Gap = 12, Padding = 36 }],
            Children = [.. SceneCatalogue.Names.Select(name => Link(name, Place.Sized(height: RowHeight), Plum, () => chosen = name))],
        };
        var list = world.Canvas.AddChild(new ScrollView { Content = rows, Children = [rows] });
        list.JumpTo(_listOffset);
        window.Run(until: () => chosen is not null);
        _listOffset = list.Offset;
        return chosen;
    }

    private void Visit(string scene)
    {
        using var stage = new Stage(options, window);
        Walk(stage, scene);
        foreach (var error in stage.Close()) Console.Error.WriteLine($"{scene}: {error}");
    }

    private void Walk(Stage stage, string scene)
    {
        foreach (var (index, step) in stage.StepsOf(scene).Index())
        {
            if (index > 0 && !Offer(stage.World, step.Name)) return;
            Log.Guard(step.Act, step.Name);
        }

        Offer(stage.World, nextStep: null);
    }

    /// <summary>Lets the person play with the scene until they ask for the next step (true) or for the list.</summary>
    private bool Offer(World world, string? nextStep)
    {
        bool? goesOn = null;
        var veil = Color.Black.WithAlpha(0.55f);
        var strip = world.Canvas.AddChild(Link("‹ Scenes", Place.BottomLeft(8, 8, 220, StripHeight), veil, () => goesOn = false));
        if (nextStep is not null) strip.AddChild(Link($"{nextStep} ›", Place.Left(228, 480, StripHeight), veil, () => goesOn = true));
        window.Run(until: () =>
        {
            strip.BringToFront();
            return goesOn is not null;
        });

        // At once, so that the step's own taps cannot land on it.
        strip.SetParent(null);
        return goesOn == true;
    }
}
