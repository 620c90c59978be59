namespace Gallery.Scenes.DevPanel;

/// <summary>The developer panel over the running game.</summary>
internal sealed class DeveloperPanelScene : MainScreenScene
{
    protected override TestSetup Setup => TestSetup.Quiet() with { World = new() { IsDevelopmentBuild = true, HasEditor = true } };

    protected override IEnumerable<Step> Steps =>
    [
        new Step("open it", () => World.Tap("Inspector")),
        new Step("services", () => World.TapGui("Services")),
        new Step("utils", () => Switch("Services", "Utils")),
        new Step("tests", () => Switch("Utils", "Tests")),
        new Step("numbers", () => World.TapGui("Notation Converter test")),
        new Step("rewards", () => Switch("Notation Converter test", "Derrived Types")),
    ];

    private static void Switch(string from, string to)
    {
        World.TapGui(from);
        World.TapGui(to);
    }
}

/// <summary>The pages of the services that developers open most.</summary>
internal sealed class ServicePagesScene : MainScreenScene
{
    private const string NextServices = "To next elements of the list. ";

    protected override TestSetup Setup => new() { World = new() { IsDevelopmentBuild = true, HasEditor = true } };

    protected override IEnumerable<Step> Steps =>
    [
        new Step("open it", () => { World.Tap("Inspector"); World.Step(); World.TapGui("Services"); }),
        Page("Save service"),
        Page("Resource service", "QuestPrototype", "Inspect element", "Rewards: "),
        Page("Localization service"),
        Page("Jobs service"),
        Page("Skill service", "Inspect element"),
        Page("Booster service"),
        Page("Quest service", "Inspect"),
        Page("Tutorial quest service"),
        Page("Bizlark stories service", "Data", "Stories Prototypes [", "Inspect element"),
        Page("Tutorial service"),
        Page("Player service", "Health"),
        Page("Achievements service", "Inspect element"),
        Page("Monitoring service"),
        Page("Invest service"),
        Page("Time skip service"),
    ];

    private static Step Page(string service, params string[] taps) => new(service, () =>
    {
        if (World.FindGuiPictures(Tarnwick.Inspect.Icon.List.GetIcon()!.Name) is [var wayBack, ..]) World.TapGui(wayBack.Button);
        World.Step();
        if (World.GuiLines().Any(static line => line.Contains("<To First element>"))) World.TapGui("To First element");
        while (!World.GuiLines().Any(line => line.StartsWith(service + "  ", StringComparison.Ordinal))) World.TapGui(NextServices);
        World.TapGui(service);
        foreach (var tap in taps) World.TapGui(tap);
    });
}
