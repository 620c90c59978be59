using DesignImporter.Editor;
using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel.Tools;

/// <summary>
/// Tabs, and beside them the developer panel, the scene of examples with its pages, or the imported design. The last error of the log
/// stands below the pages, until it is closed. During an import it is the first one, which is the cause of the others.
/// </summary>
internal sealed class ToolTabs(OxaInspector panel, ToolScene scene) : Component
{
    /// <summary>In canvas units.</summary>
    public const float Height = TabsHeight * Upscale;

    private const float Upscale = 2.5f;
    private const float TabsHeight = 40;
    private const int LongestError = 200;
    private const float ErrorHeight = 110;
    private const float ButtonWidth = 60;

    private static readonly string[] Names = ["Panel", "Scene", "Imported"];

    private readonly GameView.Window _panelWindow = new(Upscale) { Top = TabsHeight };
    private readonly GameView.Window _sceneWindow = new(Upscale) { Top = ToolScene.Height / Upscale };
    private int _selected;
    private string _error = "";
    private DateTime _startOfImport;

    protected override void OnCreated()
    {
        Log.Received += entry =>
        {
            if (entry.Level != LogLevel.Error) return;

            ForgetErrorBeforeImport();
            if (_error == "" || !DesignProcessInfo.Current.IsLoading) _error = entry.Message;
        };
        GameObject.AddChild(new GuiPage(Draw));
    }

    protected override void Update() => scene.LayOutDesign();

    private void ForgetErrorBeforeImport()
    {
        if (_startOfImport == DesignProcessInfo.Current.StartDateTime) return;

        _startOfImport = DesignProcessInfo.Current.StartDateTime;
        _error = "";
    }

    private void Draw()
    {
        ForgetErrorBeforeImport();
        Gui.Scale = Upscale;
        var size = Screen.CanvasSize / Upscale;
        DrawTabs(size);

        // Otherwise its own windows would cover the panel.
        scene.Active = _selected > 0;
        scene.Street.Active = _selected == 1;
        scene.Imported.Active = _selected == 2;
        if (_selected == 2) return;

        var window = _selected == 0 ? _panelWindow : _sceneWindow;
        window.Bottom = _error == "" ? 0 : ErrorHeight;
        if (_selected == 0) window.Render(panel);
        else window.Render(scene);
        if (_error != "") DrawError(size);
    }

    private void DrawTabs(Vector2 size)
    {
        Gui.BeginArea(new Rect(0, 0, size.X, TabsHeight), Gui.Skin.Area);
        Gui.BeginHorizontal();
        _selected = Gui.Toolbar(_selected, Names);
        if (_selected == 2 && scene.Design.Children.Count == 0) Gui.Label("Nothing is imported");
        else if (_selected == 2 && !DesignProcessInfo.Current.IsLoading && Gui.Button("Remove all")) scene.Design.DestroyChildren();
        Gui.EndHorizontal();
        Gui.EndArea();
    }

    private void DrawError(Vector2 size)
    {
        Gui.BeginArea(new Rect(0, size.Y - ErrorHeight, size.X, ErrorHeight), Gui.Skin.Area);
        Gui.BeginHorizontal();
        Gui.Label(_error.Length > LongestError ? $"{_error[..LongestError]}…" : _error, Styles.WarningText.Current, Gui.ExpandWidth());
        Gui.BeginVertical(Gui.Width(ButtonWidth));
        if (Gui.Button("Copy")) Device.Clipboard = _error;
        if (Gui.Button("Close")) _error = "";
        Gui.EndVertical();
        Gui.EndHorizontal();
        Gui.EndArea();
    }
}
