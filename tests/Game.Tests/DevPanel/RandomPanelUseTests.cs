namespace Game.Tests.DevPanel;

public sealed class RandomPanelUseTests
{
    private const int Steps = 1500;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_game_still_saves_after_any_use_of_the_panel(int seed)
    {
        using var game = TestGame.Playing(new() { World = new() { IsDevelopmentBuild = true, HasEditor = true } });
        var random = new Random(seed);
        for (var step = 0; step < Steps; step++) game.UsePanel(random);

        game.World.Press(Key.Escape);
        game.ForgetLog();
        game.Get<ISaveService>().ForceSave();
        game.Restart();
        var problems = new List<SaveProblem>();
        using var subscription = game.Get<ISaveService>().Problems.Subscribe(problems.Add);
        Assert.Empty(problems);
        Assert.Empty(game.SetAside);

        // The panel can take all tasks away, which the game reports.
        Assert.All(game.Errors, static error => Assert.Contains("No quests available", error));
        game.ForgetLog();
    }
}
