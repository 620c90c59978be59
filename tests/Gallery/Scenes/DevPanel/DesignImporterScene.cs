using DesignImporter.Editor;
using Harness.DesignTool;

namespace Gallery.Scenes.DevPanel;

/// <summary>The importer's page, and a screen that it builds from a design.</summary>
internal sealed class DesignImporterScene : Scene
{
    private readonly DesignServer _server = new();
    private GameObject _page = null!;
    private GameObject _root = null!;

    protected override double Seconds => 0.2;

    protected override IEnumerable<Step> Steps =>
    [
        new Step("import the kit", () => Import("Ui Kit")),
        new Step("import the screen", () => Import("Element")),
        new Step("look at its nodes", () => World.TapGui("Nodes Info")),
        new Step("look at the screen", () => _page.Active = false),
        new Step("resize it", () => _root.Children[^1].Size = new Vector2(960, 1760)),
    ];

    protected override void Build()
    {
        StartGame(TestGame.WithoutWindows, new() { World = new() { HasEditor = true } });
        _root = World.Canvas.AddChild(new GameObject("Design") { Place = Place.Fill with { Pivot = Vector2.Zero } });

        var settings = DesignImporterSettings.Load();
        _server.Describe(settings);
        settings.Access.Token = DesignServer.Token;
        settings.RendersPath = Path.Combine(Device.DataFolder, "Images");

        var page = new OxaDesignInspector(settings, _root);
        var window = new duvo.GameView.Window(2.5f);
        _page = World.Root.AddChild(new GameObject("Page") { Components = [new GuiPage(() => window.Render(page))] });
        World.Step();
        World.TapGui("Design Importer");
    }

    private void Import(string mode)
    {
        _root.DestroyChildren();
        World.TapGui(mode);
        World.TapGui("Download and Parse");
        do
        {
            World.Step();
            Thread.Sleep(1);
        }
        while (DesignProcessInfo.Current.Title != "Done");
        DesignProcessInfo.Current.Title = "";
    }
}
