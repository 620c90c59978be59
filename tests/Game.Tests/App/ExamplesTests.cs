using Game.App.Examples;

namespace Game.Tests.App;

public sealed class ExamplesTests
{
    [Fact]
    public void The_example_window_shows_the_score_and_pays_for_it()
    {
        using var game = TestGame.Playing(TestSetup.WithoutAchievements());
        var money = game.Money.Value;
        game.Open(ViewType.MainMenuWindowViewExample).Choose("Plus", "Plus");
        Assert.Equal("ScoreCell: 2", game.TextOf("ScoreCell"));
        Assert.Equal("ScoreStream: 2", game.TextOf("ScoreStream"));
        Assert.Equal("ScoreEmptyStream: 1", game.TextOf("ScoreEmptyStream"));
        Assert.Equal(money + 10, game.Money.Value);
    }

    [Fact]
    public void An_unlocked_record_is_listed_once()
    {
        var record = new TestData("a");
        var unlocks = new UnlocksList { [record] = true };
        unlocks[record] = true;
        unlocks[record] = false;
        unlocks[new TestData("b")] = false;
        Assert.False(unlocks[record]);
    }

    [Fact]
    public void Nobody_is_signed_in_by_the_mock()
    {
        using var game = TestGame.WithoutWindows();
        Assert.Empty(game.Get<DiContainer>().ResolveAll<IAuthenticationService>());
    }
}
