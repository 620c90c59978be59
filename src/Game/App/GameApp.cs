namespace Game.App;

/// <summary>The one way to start the game, with a window or without.</summary>
public static class GameApp
{
    /// <summary>Sets the game up in the current world; it loads and plays as that world's frames are stepped.</summary>
    /// <param name="changeBindings">Replaces or adds services, such as a fixed source of time.</param>
    public static DiContainer Start(BootstrapConfig? config = null, Action<Bindings>? changeBindings = null)
    {
        var installer = BootstrapInstaller.instance;
        installer.Config = config ?? new BootstrapConfig();
        var container = installer.InstallBindings(changeBindings);
        using (StartupTimers.InList("InstallBindings", "CreateLoadingGameState"))
            container.Resolve<IGameStateService>().ChangeState(new BootstrapGameState());
        installer.InitializeServices();
        return container;
    }
}
