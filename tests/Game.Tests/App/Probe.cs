namespace Game.Tests.App;

/// <summary>A service that calls the test's delegates in the loading stages.</summary>
internal sealed class Probe : IInitializable, IResourceDependency, ISaveLoaded, IGameDependency
{
    public Action? Initialized { get; init; }
    public Func<Task>? ResourceLoaded { get; init; }
    public Func<Task>? SaveLoaded { get; init; }
    public Func<Task>? GameLoaded { get; init; }

    public void Initialize() => Initialized?.Invoke();

    public Task OnResourceLoaded() => ResourceLoaded?.Invoke() ?? Task.CompletedTask;

    public Task OnSaveLoaded() => SaveLoaded?.Invoke() ?? Task.CompletedTask;

    public Task OnGameLoaded() => GameLoaded?.Invoke() ?? Task.CompletedTask;
}
