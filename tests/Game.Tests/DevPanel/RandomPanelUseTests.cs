namespace Game.Tests.DevPanel;

using Icon = Tarnwick.Inspect.Icon;

public sealed class RandomPanelUseTests
{
    private const int Steps = 1500;

    // On these pages a save or a table can be made unusable on purpose.
    private static readonly string[] Untouched = ["Services->Save service", "Services->Resource service", "Services->Localization service"];
    private static readonly string[] Texts = ["1", "-5", "1e300", "x", "", " "];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_game_still_saves_after_any_use_of_the_panel(int seed)
    {
        using var game = TestGame.Playing(new() { World = new() { IsDevelopmentBuild = true, HasEditor = true } });
        var random = new Random(seed);
        for (var step = 0; step < Steps; step++)
        {
            if (Singleton.Get<OxaInspector>() is not { ShowInspector: true })
            {
                game.Step(2);
                game.Tap("Inspector");
                game.Step(2);
            }

            var isForbidden = game.World.GuiLines().Exists(line => Untouched.Any(line.Contains));
            var controls = game.World.FindGuiPictures(isForbidden ? Icon.List.GetIcon()!.Name : null);
            if (controls.Count == 0) continue;

            game.World.TapGui(controls[random.Next(controls.Count)].Button);
            game.Step(3);
            if (random.Next(4) == 0) game.World.Type(Texts[random.Next(Texts.Length)]);
        }

        game.World.Press(Key.Escape);
        game.ForgetLog();
        game.Get<ISaveService>().ForceSave();
        game.Restart();
        var problems = new List<SaveProblem>();
        using var subscription = game.Get<ISaveService>().Problems.Subscribe(problems.Add);
        Assert.Empty(problems);
        Assert.Empty(game.SetAside);
    }
}
