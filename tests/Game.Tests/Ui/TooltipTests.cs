namespace Game.Tests.Ui;

public sealed class TooltipTests
{
    [Fact]
    public void A_tooltip_stays_for_its_time_unless_it_is_closed_or_shown_again()
    {
        using var world = new World();
        var tooltip = world.Canvas.AddChild(new Tooltip("Locked"));
        (Action Act, double Seconds, float Alpha)[] steps =
        [
            (() => { }, 0.5, 0),
            (tooltip.Show, 0.3, 1),
            (tooltip.Close, 0.6, 0),
            (tooltip.Show, 2.9, 1),
            (() => tooltip.IsTimeToHide = false, 2.9, 1),
            (() => { }, 0.7, 0),
        ];

        foreach (var (act, seconds, alpha) in steps)
        {
            act();
            world.Run(seconds);
            Assert.Equal(alpha, Group.AlphaOf(tooltip));
            Assert.Equal(alpha > 0, tooltip.Enabled);
        }
    }

    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 1)]
    public void A_price_button_ignores_a_double_click_and_unlocks_only_if_asked(bool canBuyAgain, int purchases)
    {
        using var game = TestGame.Playing();
        var price = game.World.Canvas.AddChild(new ButtonWithToolTip { Name = "Price" });
        var bought = 0;
        price.Button.Clicked.Add(() =>
        {
            bought++;
            price.Play(canBuyAgain);
        });
        price.Fill(2451);

        game.Tap("Price");
        game.Tap("Price");
        price.Active = false;
        game.Run(0.6);
        price.Active = true;
        game.Tap("Price");

        Assert.Equal(purchases, bought);
        Assert.Equal("2.45\u00a0K", price.Button.Text);
    }
}
