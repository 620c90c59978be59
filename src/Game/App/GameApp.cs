using Game.Tutorial.Overlay;

namespace Game.App;

/// <summary>The one way to start the game, with a window or without.</summary>
public static class GameApp
{
    /// <summary>Logged when <see cref="HasStarted"/> becomes true, for whoever watches from outside the process.</summary>
    public const string StartedMessage = "Start-up has ended.";

    /// <summary>The start-up sequence has ended: the loading window has given way to the first screen, or to an alert.</summary>
    public static bool HasStarted
    {
        get => World.Local<Run>().HasStarted;
        internal set => World.Local<Run>().HasStarted = value;
    }

    /// <summary>
    /// Has workers go through the slow parts of a start in worlds of their own, while the window opens. The real start then finds
    /// its libraries loaded, its code compiled and its types looked over.
    /// </summary>
    public static void WarmUp()
    {
        Rehearse(() =>
        {
            BootstrapConfig.Load();
            new ResourceService().Initialize();
        });
        Rehearse(() => BootstrapInstaller.instance.InstallBindings().ResolveAll<ISaveLoaded>());
        Rehearse(() =>
        {
            UICanvas.Create();
            _ = WindowTemplate.All;
        });
    }

    /// <summary>Sets the game up in the current world; it loads and plays as that world's frames are stepped.</summary>
    /// <param name="changeBindings">Replaces or adds services.</param>
    public static DiContainer Start(BootstrapConfig? config = null, Action<Bindings>? changeBindings = null)
    {
        var installer = BootstrapInstaller.instance;
        installer.Config = config ?? BootstrapConfig.Load();
        var container = installer.InstallBindings(changeBindings);
        UICanvas.Create();
        container.Resolve<TutorialService>().RegisterView(TutorialViewType.simple, TutorialViewBase.Load<TutorialView>);
        using (StartupTimers.InList("InstallBindings", "CreateLoadingGameState"))
            container.Resolve<IGameStateService>().ChangeState(new BootstrapGameState());
        installer.InitializeServices();
        return container;
    }

    // Whatever fails here fails again in the real start, and is reported there.
    private static void Rehearse(Action part) => Task.Run(() =>
    {
        using var world = new World();
        Log.Guard(part);
    });

    private sealed class Run
    {
        public bool HasStarted { get; set; }
    }
}
