namespace Game.App.Loading;

/// <summary>
/// Loads in stages: the balance tables, <see cref="IResourceDependency"/>, the save, <see cref="ISaveLoaded"/> and
/// <see cref="IGameDependency"/>.
/// </summary>
public sealed class LoadingService(DiContainer container) : ILoadingService, IInitializable
{
    private const string Timers = "LoadingService";

    private bool _anyHandlerFailed;

    public bool IsFinished { get; private set; }

    public bool HasFailed { get; private set; }

    public void Initialize() => GameLoading();

    public void GameLoading() => Load().Forget();

    private async Task Load()
    {
        try
        {
            await RunStages();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Fail();
        }
    }

    public void Fail() => HasFailed = true;

    public void ReportFailure(object service, Exception exception)
    {
        Log.Exception(exception);
        _anyHandlerFailed = true;
        // ILoading services (tables, save, clock) are essential. The game can be played without any other service.
        if (service is ILoading) Fail();
    }

    private async Task RunStages()
    {
        // Before the tables are loaded, so that both happen at the same time.
        var save = container.Resolve<ISaveService>();
        save.Prepare();

        var resources = container.Resolve<ResourceService>();
        while (resources.LoadingState != LoadingState.Loaded || Preferences.AreWorthWaitingFor) await Wait.NextFrame;

        await RunStage<IResourceDependency>(service => service.OnResourceLoaded());

        using (StartupTimers.InList(Timers, nameof(ISaveService))) await save.Initialize();

        await RunStage<ISaveLoaded>(service => service.OnSaveLoaded());
        if (HasFailed) return;
        await RunStage<IGameDependency>(service => service.OnGameLoaded());

        // A service that failed may not have loaded its state, and the next save would overwrite it with defaults.
        if (_anyHandlerFailed) save.ReportLoss();
        IsFinished = true;
    }

    // Starts all handlers before awaiting any, because some wait for others of the same stage.
    private async Task RunStage<T>(Func<T, Task> handler) where T : notnull
    {
        using var timer = StartupTimers.InList(Timers, typeof(T).Name);
        await Task.WhenAll([.. container.ResolveAll<T>().Select(Guarded)]);

        async Task Guarded(T service)
        {
            try
            {
                await handler(service);
            }
            catch (Exception exception)
            {
                ReportFailure(service, exception);
            }
        }
    }
}
