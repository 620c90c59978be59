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

    /// <summary>Sets the game up in the current world; it loads and plays as that world's frames are stepped.</summary>
    /// <param name="changeBindings">Replaces or adds services.</param>
    public static DiContainer Start(BootstrapConfig? config = null, Action<Bindings>? changeBindings = null)
    {
        var installer = BootstrapInstaller.instance;
        installer.Config = config ?? BootstrapConfig.Load();
        var container = installer.InstallBindings(changeBindings);
        UICanvas.Create();
        container.Resolve<TutorialService>().RegisterView(TutorialViewType.simple, TutorialViewBase.Load<TutorialView>);
        using (StartupTimers.InList(BootstrapInstaller.Timers, "CreateLoadingGameState"))
            container.Resolve<IGameStateService>().ChangeState(new BootstrapGameState());
        installer.InitializeServices();
        return container;
    }

    private sealed class Run
    {
        public bool HasStarted { get; set; }
    }
}
