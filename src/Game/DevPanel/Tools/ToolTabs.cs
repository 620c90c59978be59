using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel.Tools;

/// <summary>Tabs at the top of the screen, and below them the developer panel, the scene with its pages, or the whole scene.</summary>
internal sealed class ToolTabs(OxaInspector panel, ToolScene scene) : Component
{
    private const float Upscale = 2.5f;
    private const float TabsHeight = 40;

    private static readonly string[] Names = ["Panel", "Scene", "Whole Scene"];

    private readonly GameView.Window _panelWindow = new(Upscale) { Top = TabsHeight };
    private readonly GameView.Window _sceneWindow = new(Upscale) { Top = ToolScene.Height / Upscale };
    private int _selected;

    protected override void OnCreated() => GameObject.AddChild(new GuiPage(Draw));

    private void Draw()
    {
        Gui.Scale = Upscale;
        Gui.BeginArea(new Rect(0, 0, Screen.CanvasSize.X / Upscale, TabsHeight), Gui.Skin.Area);
        _selected = Gui.Toolbar(_selected, Names);
        Gui.EndArea();

        // Otherwise its own windows would cover the panel.
        scene.Active = _selected > 0;
        if (_selected == 0) _panelWindow.Render(panel);
        if (_selected == 1) _sceneWindow.Render(scene);
    }
}
