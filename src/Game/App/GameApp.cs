using Game.Screens;
using Game.Tutorial.Overlay;

namespace Game.App;

/// <summary>Starts the game, with or without a window.</summary>
public static class GameApp
{
    /// <summary>Logged when <see cref="HasStarted"/> becomes true, for programs that read the log.</summary>
    public const string StartedMessage = "Start-up has ended.";

    /// <summary>Whether start-up has ended, so that the first screen or an alert has replaced the loading window.</summary>
    public static bool HasStarted
    {
        get => World.Local<StartState>().HasStarted;
        internal set => World.Local<StartState>().HasStarted = value;
    }

    /// <summary>Creates the game in the current world. It loads and runs while the frames of that world are stepped.</summary>
    /// <param name="changeBindings">Can replace or add services.</param>
    public static DiContainer Start(BootstrapConfig? config = null, Action<Bindings>? changeBindings = null)
    {
        var installer = BootstrapInstaller.instance;
        if (config is null) installer.LoadConfig();
        else installer.Config = config;

        var container = installer.InstallBindings(changeBindings);
        container.Resolve<ResourceService>().Prepare();
        if (World.Current.Options.HasEditor) BindingAudit.SwitchOn();
        UICanvas.Create();
        installer.BindInspector();
        container.Resolve<TutorialService>().RegisterView(TutorialViewType.simple, TutorialViewBase.Load<TutorialView>);
        using (StartupTimers.InList(BootstrapInstaller.Timers, "CreateLoadingGameState"))
            container.Resolve<IGameStateService>().ChangeState(new BootstrapGameState());
        installer.InitializeServices();
        return container;
    }

    private sealed class StartState
    {
        public bool HasStarted { get; set; }
    }
}
