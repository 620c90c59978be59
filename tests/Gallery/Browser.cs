/*
 * Alternates between a list of scenes and the playing of one, until a round ends without a choice.
 * Both halves block inside window.Run, whose predicate watches a local variable that the buttons'
 * callbacks set, so the user's path reads as ordinary sequential code. The list gets a new world
 * on each visit and a scene gets its own stage; the scroll offset is what carries over from one
 * visit to the next.
 */
namespace Gallery;

/// <summary>The interactive gallery: a list of the scenes, and in each scene two buttons for the next step and the way back.</summary>
internal sealed class Browser(GameWindow window, WorldOptions options)
{
    private const float RowHeight = 96;
    private const float ButtonHeight = 56;

    private static readonly TextStyle Caption = new TextStyle(36, FontWeight.Bold).Centred.OneLine;
    private static readonly Color Plum = Color.Hex(0x6C2A86);

    private float _listOffset;

    public void Browse(string? scene)
    {
        // A scene named by the caller is played first, without the list. A null from ChooseScene
        // ends the loop.
        scene ??= ChooseScene();
        while (scene is not null && !window.IsClosed)
        {
            ShowScene(scene);
            scene = ChooseScene();
        }
    }

    private static GameObject CreateButton(string text, Place place, Color color, Action clicked)
    {
        var button = new Button();
        button.Clicked.Add(clicked);
        return new GameObject(text) { Place = place, Components = [new Box(color, 24), button], Children = [new Label(text, Caption)] };
    }

    private string? ChooseScene()
    {
        // The window may have been closed during a scene, and then no further list is built.
        if (window.IsClosed) return null;
        using var world = new World(options);
        window.Show(world);
        string? chosen = null;
        var rows = new GameObject("Rows")
        {
            Place = Place.Top(),
            Components = [new Column { Gap = 12, Padding = 36 }],
            Children =
            [
                .. SceneCatalogue.Names.Select(name =>
                    CreateButton(name, Place.Sized(height: RowHeight), Plum, clicked: () => chosen = name)),
            ],
        };
        var list = world.Canvas.AddChild(new ScrollView { Content = rows, Children = [rows] });
        list.JumpTo(_listOffset);
        window.Run(until: () => chosen is not null);
        // Read while the list's world still exists, since that world is disposed when the method
        // returns.
        _listOffset = list.Offset;
        return chosen;
    }

    private void ShowScene(string scene)
    {
        using var stage = new Stage(options, window);
        PlaySteps(stage, scene);
        foreach (var error in stage.Close()) Console.Error.WriteLine($"{scene}: {error}");
    }

    private void PlaySteps(Stage stage, string scene)
    {
        foreach (var (index, step) in stage.StepsOf(scene).Index())
        {
            // Step 0 builds the scene and has an empty name, so it runs at once without a button.
            // Going back skips the remaining steps.
            if (index > 0 && !WaitForNextStep(stage.World, step.Name)) return;
            Log.Guard(step.Act, step.Name);
        }

        WaitForNextStep(stage.World, nextStep: null);
    }

    /// <summary>Runs the scene until the user clicks on the next step (returns true) or goes back to the list (returns false).</summary>
    private bool WaitForNextStep(World world, string? nextStep)
    {
        bool? result = null;
        var color = Color.Black.WithAlpha(0.55f);
        var buttons = world.Canvas.AddChild(
            CreateButton("‹ Scenes", Place.BottomLeft(8, 8, 220, ButtonHeight), color, clicked: () => result = false));
        // As a child of the "Scenes" button, which is 220 wide, it starts 8 beyond that button's
        // right edge, and one call is enough to raise or remove both.
        if (nextStep is not null)
            buttons.AddChild(CreateButton($"{nextStep} ›", Place.Left(228, 480, ButtonHeight), color, clicked: () => result = true));
        window.Run(until: () =>
        {
            // Repeated at each check, because the scene may add objects that would otherwise cover
            // the buttons.
            buttons.BringToFront();
            return result is not null;
        });

        // Removed immediately, so that taps which the step makes cannot hit the buttons.
        buttons.SetParent(null);
        // A null result, when Run ended without a click, counts as going back.
        return result == true;
    }
}
