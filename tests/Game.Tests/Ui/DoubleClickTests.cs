namespace Game.Tests.Ui;

public sealed class DoubleClickTests
{
    private static readonly Lazy<Dictionary<string, string>> LateSave = new(() => LateGame.Save());

    public static TheoryData<ViewType> Windows => [.. WindowTemplate.All.Select(template => template.Type).Distinct()];

    [Theory]
    [MemberData(nameof(Windows))]
    public void The_second_half_of_a_double_click_does_nothing_in_the_window_that_the_first_half_brings(ViewType type)
    {
        using var game = TestGame.Start(new() { Save = LateSave.Value });
        game.GoHome();
        var names = Open(game, type).Select(control => control.Name).Distinct().ToList();

        var reached = new List<string>();
        foreach (var name in names)
        {
            if (Open(game, type).Find(control => control.Name == name) is not { } control) continue;
            var spot = control.CanvasRect.Centre;
            var before = game.Windows.Requested.ToList();
            game.World.TapAt(spot);
            game.Run(0.25);
            if (game.Windows.IsIdle && game.Windows.Requested.SequenceEqual(before) && !game.ShowsVideo) continue;

            Pointer.Press(spot);
            game.Step();
            reached.AddRange(game.World.Canvas.GetAllInChildren<Pressable>()
                .Where(pressed => pressed.State == PressState.Pressed)
                .Select(pressed => $"{name} reaches {pressed.Name} in {game.TopWindow}"));
            Pointer.Release(spot);
            game.Step();
            game.Video.Close();
        }

        Assert.Empty(reached);
    }

    /// <summary>Opens the window alone above the main screen, and returns the controls that can be clicked.</summary>
    private static List<GameObject> Open(TestGame game, ViewType type)
    {
        game.Run(0.5);
        game.Open(ViewType.MainMenuWindowView, new ViewData { IsFullScreenView = true }, clearStack: true);
        if (type != ViewType.MainMenuWindowView) game.Open(type, WindowSamples.For(type, game.Get<DiContainer>()));
        return [.. game.World.Canvas.GetAllInChildren<Pressable>().Select(control => control.GameObject).Where(game.World.CanReach)];
    }
}
