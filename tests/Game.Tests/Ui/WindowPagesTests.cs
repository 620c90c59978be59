namespace Game.Tests.Ui;

public sealed class WindowPagesTests
{
    [Fact]
    public void Every_window_and_each_of_its_parts_can_be_inspected()
    {
        using var game = TestGame.Playing();
        var closedAtOnce = new List<ViewType>();
        foreach (var type in WindowTemplate.All.Select(template => template.Type))
        {
            game.Open(type, WindowSamples.For(type, game.Get<DiContainer>()));
            if (!game.Windows.TryGetView(type, out var window, out _))
            {
                closedAtOnce.Add(type);
                continue;
            }

            var pages = window.GameObject.GetAllInChildren<Component>(includeInactive: true).OfType<IDUVO>().ToList();
            Assert.Contains(window, pages);
            foreach (var page in pages.DistinctBy(page => page.GetType())) AssertDraws(game, type, page);
            game.Windows.Hide(type);
            game.Settle();
        }

        Assert.Equal([ViewType.AdLoadingWaitView, ViewType.AdWindowView], closedAtOnce);
    }

    [Fact]
    public void A_window_leads_from_the_stack_to_the_pages_of_its_parts()
    {
        using var game = TestGame.AtHome();
        game.World.Inspect(((IDUVO)game.Get<ViewService>()).Inspect);
        Tap("Stack: MainMenuWindowView", "Inspect MainMenuWindowView", "Refresh List of inner Views");
        Assert.Contains(game.World.GuiLines(), line => line.Contains("Inner Views"));

        void Tap(params string[] controls)
        {
            foreach (var control in controls)
            {
                game.World.TapGui(control);
                game.Step(2);
            }
        }
    }

    private static void AssertDraws(TestGame game, ViewType window, IDUVO page)
    {
        Exception? failure = null;
        var root = game.World.Root.AddChild(new GuiPage(() =>
        {
            try
            {
                page.Inspect();
            }
            catch (Exception exception) when (!duvo.IsExitGUIException(exception))
            {
                failure = exception;
            }
        }));
        game.Step();
        root.GameObject.Destroy();
        Assert.True(failure is null, $"{page.GetType().Name} in {window}: {failure}");
    }
}
