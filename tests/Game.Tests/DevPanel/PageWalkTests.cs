using Gallery;

namespace Game.Tests.DevPanel;

using Icon = Tarnwick.Inspect.Icon;

/// <summary>Opens the pages of the developer panel by taps: every section and service, and the first rows of every collection.</summary>
public sealed class PageWalkTests
{
    private const string NextRows = "To next elements of the list. ";
    private const string LastRows = "To Last element";
    private const int RowsOfCollection = 2;
    private const int MostLayers = 12;

    private static readonly string WayIn = Icon.Enter.GetIcon()!.Name;
    private static readonly string[] WaysBack = [.. new[] { Icon.Exit, Icon.List, Icon.Back }.Select(icon => icon.GetIcon()!.Name)];
    private static readonly string[] Areas = ["Game.App", "Game.Data", "Game.Economy", "Game.Progression", "Game.Tutorial"];
    private static readonly TestSetup Development = new() { World = new() { IsDevelopmentBuild = true, HasEditor = true } };

    private readonly List<string> _problems = [];
    private readonly HashSet<Type> _drawn = [];

    [Fact]
    public void Every_page_can_be_opened()
    {
        using (var game = TestGame.Start(Development))
        {
            new Newcomer(game).Reach(RowIds.Tutorials.Opening);
            WalkPanel(game);
        }

        using (var game = LateGame.Start(Development)) WalkPanel(game);
        using (var stage = new Stage(new WorldOptions()))
        {
            Watch(stage.World);
            foreach (var _ in stage.Play("GamePages")) stage.World.Step();
            _problems.AddRange(stage.Close());
        }

        Assert.True(_problems is [], string.Join("\n\n", _problems));
        Assert.Empty(Pages().Except(_drawn.Select(PageOf)).Select(page => page!.FullName));
    }

    /// <summary>The classes that have a page or a row of their own. Others inherit theirs.</summary>
    private static IEnumerable<Type?> Pages() => typeof(OxaInspector).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && !type.IsGenericType && Areas.Any(area => type.Namespace?.StartsWith(area, StringComparison.Ordinal) == true))
        .Select(PageOf).Where(page => page is not null).Distinct();

    private static Type? PageOf(Type type)
    {
        var contract = new[] { typeof(IDUVO), typeof(IDUVO_Copy), typeof(IDUVO_ListInspect), typeof(IDUVO_ListCopy) }
            .FirstOrDefault(type.IsAssignableTo);
        if (contract is null) return null;

        var page = type.GetInterfaceMap(contract).TargetMethods[0].DeclaringType!;
        return page.IsGenericType ? page.GetGenericTypeDefinition() : page;
    }

    private void Watch(World world)
    {
        world.Enter();
        World.Local<DrawnPages>().Classes = _drawn;
    }

    private void WalkPanel(TestGame game)
    {
        Watch(game.World);
        game.Step(2);
        game.Tap("Inspector");
        game.Step(2);
        Walk(game, [], RowsOfCollection);
    }

    private void Walk(TestGame game, List<string> path, int rowsToEnter)
    {
        var count = game.World.FindGuiPictures(WayIn).Count;
        for (var (i, rows) = (0, 0); i < count; i++)
        {
            var entries = game.World.FindGuiPictures(WayIn);
            if (entries.Count != count)
            {
                Report(game, path, $"{entries.Count} ways in instead of {count}");
                return;
            }

            var (button, name) = entries[i];
            var isRow = name.StartsWith("Inspect", StringComparison.Ordinal);
            if (!isRow || ++rows <= rowsToEnter) Enter(game, button, [.. path, name]);
        }
    }

    private void Enter(TestGame game, GameObject button, List<string> path)
    {
        var layers = CountWaysBack(game);
        Tap(game, button);
        if (CountWaysBack(game) <= layers) Report(game, path, "no way back");
        if (Shows(game, "Log Exception")) Report(game, path, "an exception");

        var isServices = path is ["Services"];
        if (path.Count < MostLayers) Walk(game, path, isServices ? int.MaxValue : RowsOfCollection);
        while (isServices && Shows(game, NextRows))
        {
            Tap(game, game.World.FindGui(NextRows));
            Walk(game, path, int.MaxValue);
        }

        if (!isServices && Shows(game, LastRows))
        {
            Tap(game, game.World.FindGui(LastRows));
            Walk(game, path, rowsToEnter: 1);
        }

        // The way out of an element stands to the right of the way out of its list.
        for (var taps = 0; taps < MostLayers && CountWaysBack(game) > layers; taps++)
        {
            Tap(game, WaysBack.SelectMany(game.World.FindGuiPictures).Select(back => back.Button)
                .OrderBy(back => MathF.Round(back.CanvasRect.Centre.Y)).ThenByDescending(back => back.CanvasRect.X).First());
        }
    }

    private void Report(TestGame game, List<string> path, string problem) =>
        _problems.Add($"{string.Join(" / ", path)}: {problem}\n{string.Join('\n', game.World.GuiLines())}");

    private static bool Shows(TestGame game, string picture) => game.World.GuiLines().Exists(line => line.Contains($"<{picture}>"));

    private static void Tap(TestGame game, GameObject control)
    {
        game.World.TapGui(control);
        game.Step(3);
    }

    private static int CountWaysBack(TestGame game) => WaysBack.Sum(picture => game.World.FindGuiPictures(picture).Count);
}
