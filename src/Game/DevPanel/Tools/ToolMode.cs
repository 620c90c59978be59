namespace Game.DevPanel.Tools;

/// <summary>The program as an editor: the developer panel and a scene, without a game.</summary>
public static class ToolMode
{
    /// <summary>The build's configuration in the source code.</summary>
    public static SettingsAsset<BootstrapConfig> Config => World.Local<Settings>().Config;

    /// <summary>The parent of imported designs.</summary>
    public static GameObject? DesignRoot => World.Local<Settings>().DesignRoot;

    /// <summary>What stands below the pages: the last error of the log, or the success of a later attempt.</summary>
    internal static LogEntry? Message
    {
        get => World.Local<Settings>().Message;
        set => World.Local<Settings>().Message = value;
    }

    public static void Start()
    {
        BootstrapInstaller.InstallCulture();
        BootstrapInstaller.instance.Config = Config.Value ?? new BootstrapConfig();
        var scene = new ToolScene();
        World.Current.Canvas.AddChild(scene);
        World.Local<Settings>().DesignRoot = scene.Design;
        World.Current.Canvas.AddChild(new GameObject("Hud") { Active = false, Children = [new InspectorButton()] });
        World.Current.Root.AddChild(new ToolTabs(World.Current.Root.AddChild(new OxaInspector()), scene));
    }

    /// <summary>Logs the success of something that the developer has started, and shows it in place of the last error.</summary>
    public static void ReportSuccess(string message)
    {
        Log.Info(message);
        Message = new LogEntry(LogLevel.Info, message);
    }

    private sealed class Settings
    {
        public SettingsAsset<BootstrapConfig> Config { get; } = new(BootstrapConfig.FILE_NAME, static config => config.Inspect());

        public GameObject? DesignRoot { get; set; }

        public LogEntry? Message { get; set; }
    }
}
