namespace Game.Tests.DevPanel;

// Every window: from the window stack to its page, and on to the first part of each class that has not been seen yet.
public sealed partial class PageWalkTests
{
    private const string FirstRows = "To First element";

    private static readonly ViewType[] CloseThemselves = [ViewType.AdLoadingWaitView, ViewType.AdWindowView];

    private void WalkWindows(TestGame game)
    {
        game.World.Press(Key.Escape);
        game.World.Inspect(((IDUVO)game.Get<ViewService>()).Inspect);
        foreach (var type in WindowTemplate.All.Select(template => template.Type).Except(CloseThemselves))
        {
            game.Open(type, WindowSamples.For(type, game.Get<DiContainer>()));
            if (game.Windows.TryGetView(type, out var window, out _)) WalkWindow(game, window);
            else _problems.Add($"{type} did not open");
            game.Windows.Hide(type);
            game.Settle();
        }
    }

    private void WalkWindow(TestGame game, TypedView window)
    {
        Tap(game, Find(game, PageIcon.Enter).First(entry => entry.Name.StartsWith("Stack", StringComparison.Ordinal)).Button);
        Tap(game, game.World.FindGui($"Inspect {window.Type}"));
        var seen = _drawn.Select(PageOf).ToHashSet();
        var parts = window.GameObject.GetAllInChildren<Component>(includeInactive: true)
            .Where(part => part is IDUVO && part != window && !seen.Contains(PageOf(part.GetType())))
            .DistinctBy(part => PageOf(part.GetType())).ToList();

        // The list can move on when an element is left, so that rows are skipped. They come in the next round.
        for (var left = int.MaxValue; parts.Count > 0 && parts.Count < left;)
        {
            left = parts.Count;
            if (Shows(game, FirstRows)) Tap(game, game.World.FindGui(FirstRows));
            parts.RemoveAll(part => TryEnterPart(game, window, part));
            while (parts.Count > 0 && Shows(game, NextRows))
            {
                Tap(game, game.World.FindGui(NextRows));
                parts.RemoveAll(part => TryEnterPart(game, window, part));
            }
        }

        foreach (var part in parts) Report(game, [$"{window.Type}"], $"no row of {part.GetNameForInspector()}");
        GoBack(game, 0);
    }

    private bool TryEnterPart(TestGame game, TypedView window, Component part)
    {
        var name = part.GetNameForInspector();
        if (!game.World.GuiLines().Exists(line => line.StartsWith(name + "  <Inspect", StringComparison.Ordinal))) return false;

        var layers = WaysBack(game).Count;
        Tap(game, game.World.FindGui(name));
        if (Shows(game, "Log Exception") || WaysBack(game).Count <= layers) Report(game, [$"{window.Type}", name], "a faulty page");
        GoBack(game, layers);
        return true;
    }
}
