using System.Reflection;
using Gallery;

namespace Game.Tests.DevPanel;

/// <summary>Opens the pages of the developer panel by taps: every section and service, and the first rows of every collection.</summary>
public sealed partial class PageWalkTests
{
    private const string NextRows = "To next elements of the list. ";
    private const string LastRows = "To Last element";
    private const int RowsOfCollection = 2;
    private const int MostLayers = 12;

    private static readonly string[] Areas =
    [
        "Game.Analytics", "Game.App", "Game.Audio", "Game.Data", "Game.Economy", "Game.Monetization", "Game.Progression", "Game.Screens",
        "Game.Tutorial", "Game.Ui", "Modules.Offers", "Oxa.IsActiveInShop",
    ];
    private static readonly string[] LibraryAreas = ["Tarnwick.Lerp", "Tarnwick.SpecialEffects", "Tarnwick.Utils"];

    // Drawn by the pages that they are parts of.
    private static readonly Type[] Parts = [typeof(CfgData), typeof(EncodedJsonInspector.JsonBase)];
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

        using (var eventServer = new ScriptedServer("200 "))
        using (var game = LateGame.Start(Online(eventServer)))
        {
            WalkPanel(game);
            WalkWindows(game);
        }

        PlayScene("GamePages");
        PlayScene("WidgetPages");
        AssertAllSeen(typeof(OxaInspector).Assembly, Areas);
    }

    [Fact]
    public void Every_page_of_the_library_is_in_the_gallery()
    {
        foreach (var scene in new[] { "EffectPages", "LibraryCollectionPages", "LibraryHelperPages", "LibraryPages" }) PlayScene(scene);
        AssertAllSeen(typeof(duvo).Assembly, LibraryAreas);
    }

    /// <summary>With everything that an online game has besides: event sinks, and an offer of another game that is not due yet.</summary>
    private static TestSetup Online(ScriptedServer eventServer) => Development with
    {
        Config = Development.Config with
        {
            QuorvaneAnalytic = true,
            EventServer = new() { Address = eventServer.Url },
            AttributionAnalytic = true,
            SkylineAnalytics = true,
            FriendnetAnalytic = true,
        },
        Settings = new()
        {
            [Const.Settings.CrossPromo.SupplierPrototypes] = """
                [{"Id": "other", "GameName": "Other", "Conditions": [{"Type": "LevelMoreOrEqualCondition", "Value": 1000}],
                  "Rewards": [{"Id": "time", "Reward": {"Type": "CryptalsReward", "Value": 5},
                    "Condition": {"Type": "TimeFromActivateCondition", "Value": 60}}]}]
                """,
            [Const.Settings.CrossPromo.ReceiverPrototypes] = """[{"Id": "bizlark_1"}]""",
        },
    };

    private void AssertAllSeen(Assembly assembly, string[] areas)
    {
        Assert.True(_problems is [], string.Join("\n\n", _problems));
        var unseen = Pages(assembly, areas).Except(_drawn.Select(PageOf)).Select(page => page!.FullName).ToList();
        Assert.True(unseen is [], $"No way leads to the pages of:\n{string.Join('\n', unseen)}");
    }

    /// <summary>The classes that have a page or a row of their own. Others inherit theirs.</summary>
    private static IEnumerable<Type?> Pages(Assembly assembly, string[] areas) => assembly.GetTypes()
        .Where(type => !type.IsAbstract && !type.IsGenericType && areas.Any($"{type.Namespace}".StartsWith))
        .Where(type => !Parts.Any(part => part.IsAssignableFrom(type)))
        .Select(PageOf).Where(page => page is not null).Distinct();

    private static Type? PageOf(Type type)
    {
        var contract = new[] { typeof(IDUVO), typeof(IDUVO_Copy), typeof(IDUVO_ListInspect), typeof(IDUVO_ListCopy) }
            .FirstOrDefault(type.IsAssignableTo);
        if (contract is null) return null;

        var page = type.GetInterfaceMap(contract).TargetMethods[0].DeclaringType!;
        return page.IsGenericType ? page.GetGenericTypeDefinition() : page;
    }

    private void PlayScene(string name)
    {
        using var stage = new Stage(new WorldOptions());
        Watch(stage.World);
        foreach (var _ in stage.Play(name)) stage.World.Step();
        _problems.AddRange(stage.Close());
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
        var count = WaysIn(game, path).Count;
        for (var (i, rows) = (0, 0); i < count; i++)
        {
            var entries = WaysIn(game, path);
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
        var layers = WaysBack(game).Count;
        Tap(game, button);
        if (WaysBack(game).Count <= layers) Report(game, path, "no way back");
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

        GoBack(game, layers);
    }

    // The way out of an element stands to the right of the way out of its list.
    private static void GoBack(TestGame game, int layers)
    {
        for (var taps = 0; taps < MostLayers && WaysBack(game).Count > layers; taps++)
        {
            Tap(game, WaysBack(game).OrderBy(back => MathF.Round(back.CanvasRect.Centre.Y))
                .ThenByDescending(back => back.CanvasRect.X).First());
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

    /// <summary>A service that needs attention has a warning in place of the usual icon.</summary>
    private static List<(GameObject Button, string Name)> WaysIn(TestGame game, List<string> path) =>
    [
        .. Find(game, path is ["Services"] ? [PageIcon.Enter, PageIcon.Warning] : [PageIcon.Enter])
            .OrderByDescending(entry => entry.Button.CanvasRect.Centre.Y),
    ];

    private static List<GameObject> WaysBack(TestGame game) =>
        [.. Find(game, PageIcon.Exit, PageIcon.List, PageIcon.Back).Select(entry => entry.Button)];

    private static IEnumerable<(GameObject Button, string Name)> Find(TestGame game, params PageIcon[] icons) =>
        icons.SelectMany(icon => game.World.FindGuiPictures(icon.GetIcon()!.Name));
}
