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
