using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel.Tools;

/// <summary>Tabs, and beside them the developer panel, the scene of examples with its pages, or the imported design.</summary>
internal sealed class ToolTabs(OxaInspector panel, ToolScene scene) : Component
{
    private const float Upscale = 2.5f;
    private const float TabsHeight = 40;

    private static readonly string[] Names = ["Panel", "Scene", "Imported"];

    private readonly GameView.Window _panelWindow = new(Upscale) { Top = TabsHeight };
    private readonly GameView.Window _sceneWindow = new(Upscale) { Top = ToolScene.Height / Upscale };
    private int _selected;

    protected override void OnCreated() => GameObject.AddChild(new GuiPage(Draw));

    private void Draw()
    {
        Gui.Scale = Upscale;

        // A design begins at the top of the screen.
        var top = _selected == 2 ? Screen.CanvasSize.Y / Upscale - TabsHeight : 0;
        Gui.BeginArea(new Rect(0, top, Screen.CanvasSize.X / Upscale, TabsHeight), Gui.Skin.Area);
        _selected = Gui.Toolbar(_selected, Names);
        Gui.EndArea();

        // Otherwise its own windows would cover the panel.
        scene.Active = _selected > 0;
        scene.Street.Active = _selected == 1;
        scene.Design.Active = _selected == 2;
        if (_selected == 0) _panelWindow.Render(panel);
        if (_selected == 1) _sceneWindow.Render(scene);
    }
}
