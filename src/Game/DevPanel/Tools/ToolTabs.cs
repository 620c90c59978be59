using DesignImporter.Editor;
using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel.Tools;

/// <summary>
/// Tabs, and beside them the developer panel, the scene of examples with its pages, or the imported design. <see cref="ToolMode.Message"/>
/// stands below the pages, until it is closed. During an import it is the first error, which is the cause of the others.
/// </summary>
internal sealed class ToolTabs(OxaInspector panel, ToolScene scene) : Component
{
    /// <summary>In canvas units.</summary>
    public const float Height = TabsHeight * Upscale;

    private const float Upscale = 2.5f;
    private const float TabsHeight = 40;
    private const int LongestMessage = 200;
    private const float MessageHeight = 110;
    private const float ButtonWidth = 60;

    private static readonly string[] Names = ["Panel", "Scene", "Imported"];

    private readonly GameView.Window _panelWindow = new(Upscale) { Top = TabsHeight };
    private readonly GameView.Window _sceneWindow = new(Upscale) { Top = ToolScene.Height / Upscale };
    private int _selected;
    private DateTime _startOfImport;

    protected override void OnCreated()
    {
        Log.Received += entry =>
        {
            if (entry.Level != LogLevel.Error) return;

            ForgetMessageBeforeImport();
            if (ToolMode.Message is null || !DesignProcessInfo.Current.IsLoading) ToolMode.Message = entry;
        };
        GameObject.AddChild(new GuiPage(Draw));
    }

    protected override void Update() => scene.LayOutDesign();

    private void ForgetMessageBeforeImport()
    {
        if (_startOfImport == DesignProcessInfo.Current.StartDateTime) return;

        _startOfImport = DesignProcessInfo.Current.StartDateTime;
        ToolMode.Message = null;
    }

    private void Draw()
    {
        ForgetMessageBeforeImport();
        Gui.Scale = Upscale;
        var size = Screen.CanvasSize / Upscale;
        DrawTabs(size);

        // Otherwise its own windows would cover the panel.
        scene.Active = _selected > 0;
        scene.Street.Active = _selected == 1;
        scene.Imported.Active = _selected == 2;
        if (_selected == 2) return;

        var window = _selected == 0 ? _panelWindow : _sceneWindow;
        window.Bottom = ToolMode.Message is null ? 0 : MessageHeight;
        if (_selected == 0) window.Render(panel);
        else window.Render(scene);
        if (ToolMode.Message is { } message) DrawMessage(message, size);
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

    private void DrawMessage(LogEntry entry, Vector2 size)
    {
        Gui.BeginArea(new Rect(0, size.Y - MessageHeight, size.X, MessageHeight), Gui.Skin.Area);
        Gui.BeginHorizontal();
        var text = entry.Message;
        var style = entry.Level == LogLevel.Error ? Styles.WarningText : Styles.OverflowText;
        Gui.Label(text.Length > LongestMessage ? $"{text[..LongestMessage]}…" : text, style.Current, Gui.ExpandWidth());
        Gui.BeginVertical(Gui.Width(ButtonWidth));
        if (Gui.Button("Copy")) Device.Clipboard = text;
        if (Gui.Button("Close")) ToolMode.Message = null;
        Gui.EndVertical();
        Gui.EndHorizontal();
        Gui.EndArea();
    }
}
