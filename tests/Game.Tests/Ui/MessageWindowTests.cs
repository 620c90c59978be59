namespace Game.Tests.Ui;

public sealed class MessageWindowTests
{
    [Theory]
    [InlineData("Confirm", "yes")]
    [InlineData("Cancel", "no")]
    [InlineData("Close", "")]
    public void A_question_gives_only_the_answer_of_its_latest_request(string button, string expected)
    {
        using var game = TestGame.Playing();
        var answer = "";
        game.Open(new AcceptWindowViewData("Old", "?", () => answer += "stale", () => answer += "stale"));
        game.Windows.Show(new AcceptWindowViewData(null, "Sure?", () => answer += "yes", () => answer += "no"));
        game.RunUntil(() => game.Windows.IsIdle);

        // A click now would be meant for the old question, so it is ignored.
        Assert.Throws<InvalidOperationException>(() => game.World.Tap(button));
        Assert.DoesNotContain("Old", game.ShownTexts());
        Assert.Equal(["Yes", "No"], game.TextsIn("Confirm").Concat(game.TextsIn("Cancel")));

        game.Tap(button);
        Assert.Equal(expected, answer);
        Assert.NotEqual(ViewType.AcceptWindowView, game.Settle().TopWindow);
    }

    [Theory]
    [InlineData("Ok", true)]
    [InlineData("Close", false)]
    public void While_the_exits_are_locked_only_ok_closes_an_alert(string button, bool closes)
    {
        using var game = TestGame.Playing();
        var runs = 0;
        game.Open(new AlertWindowData("Hello", () => runs++)).Events.Invoke(GameEventType.disableExitButton);
        game.Tap(button);
        game.Settle();
        Assert.Equal(1, runs);
        Assert.Equal(closes, game.TopWindow != ViewType.AlertWindowView);
    }

    [Fact]
    public void The_loading_window_waits_a_moment_with_its_picture_follows_its_last_fill_and_fades_when_the_game_is_ready()
    {
        using var world = new World();
        var window = world.Canvas.AddChild(new LoadingWindowView());
        window.Fill(new LoadingInfo(0.9f, "first"));
        world.Run(0.2);
        Assert.Null(window.GameObject.GetInChildren<Label>());
        window.Fill(new LoadingInfo(0.5f, "last"));
        world.Run(1);
        Assert.Equal(0.5f, window.Progress);
        Assert.Equal("last", window.GameObject.GetInChildren<Label>()?.Text);

        var isReady = false;
        var hidden = window.Hide(() => isReady);
        world.Run(0.6);
        isReady = true;
        world.Run(0.4);
        Assert.False(hidden.IsCompleted);
        world.Run(0.2);
        Assert.True(hidden.IsCompletedSuccessfully);
        Assert.Null(LoadingWindowView.Shown);
    }
}
