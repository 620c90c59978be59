using Game.Ui.Consent;

namespace Game.Tests.Screens.Popups;

public sealed class ConsentTests
{
    [Fact]
    public void Three_pages_wait_for_their_ok_and_the_last_for_a_press()
    {
        using var game = TestGame.Playing().Settle();
        var service = new IdfaService();
        Assert.True(service.ShowIdfaPopups().IsCompleted);
        Assert.True(service.DoHide().IsCompleted);
        var sequence = service.TestShow();

        game.Run(0.1);
        game.Tap("Ok");
        foreach (var (title, icon) in new[] { ("The game is free", "premium"), ("About adverts", "ad"), ("Your data", "lock") })
        {
            game.Run(1);
            var page = game.World.Canvas.GetInChildren<IdfaView>()!;
            Assert.Equal(title, page.Title.Text);
            Assert.Equal(icon, page.InfoIcon.Key);
            game.Tap("Ok");
        }

        game.Run(2);
        Assert.False(sequence.IsCompleted);
        game.Tap("Tracking");
        game.Await(sequence);
        game.Step();
        Assert.Null(game.World.Canvas.GetInChildren<IdfaBgView>(includeInactive: true));
    }

    [Fact]
    public void An_unknown_template_is_named_in_the_error()
    {
        var failure = Assert.Throws<InvalidOperationException>(() => UiPrefabs.Get<IdfaView>("Nothing"));
        Assert.Equal("UiPrefab Nothing not found", failure.Message);
    }
}
