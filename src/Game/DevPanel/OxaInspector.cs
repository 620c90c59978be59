using static Tarnwick.Inspect.duvo;

namespace Game.DevPanel;

/// <summary>The developer panel: pages over the running game. What it draws is created when it is first shown.</summary>
public sealed partial class OxaInspector : Singleton.BehaniourBase, IDUVO
{
    private const float Upscale = 2.5f;
    private const float FastScale = 5;

    private readonly List<GameObject> _overlayElements = [];
    private DiContainer? _container;
    private IDisposable? _escape;
    private bool _speedUp;

    public bool ShowInspector
    {
        get;
        set
        {
            field = value;
            if (value && _overlayElements.Count == 0)
            {
                (FullWindow.ChatInvite, FullWindow.SupportEmail) = (Config.HelpChat, Config.HelpEmail);
                CreateOverlay();
            }

            _overlayElements.SetActive_List(value);
            _escape?.Dispose();
            _escape = value ? Views?.TakeEscape(static () => { }) : null;
        }
    }

    private static bool IsPlaying => World.Current.Options.IsPlaying;

    /// <summary>Null outside of the game.</summary>
    [Inject] private IViewService? Views { get; set; }

    /// <param name="config">Whether the game starts with the panel open, and sped up.</param>
    public void Load(DiContainer container, BootstrapConfig config)
    {
        _container = container;
        container.Inject(this);
        _speedUp = config.SpeedUpInEditor;
        if (_speedUp && World.Current.Options.HasEditor) Time.Scale = FastScale;
        ShowInspector = config.ShowInspector;
    }

    // After all updates, so that the window service still sees that this Escape is taken. A short press can end in the frame it began in.
    protected override void LateUpdate()
    {
        if (ShowInspector && (Keyboard.IsHeld(Key.Escape) || Keyboard.WentDown(Key.Escape))) ShowInspector = false;
    }

    private void CreateOverlay()
    {
        var window = new GameView.Window(Upscale);
        var ground = new GameObject("Ground") { Components = [new Box(Palette.Ink) { CatchesPointer = true }] };
        Gui.AddBehindPages(ground);
        _overlayElements.Add(ground);
        _overlayElements.Add(GameObject.AddChild(new GameObject("Pages") { Components = [new GuiPage(() => window.Render(this))] }));
    }
}
