namespace Game.App.Loading;

/// <summary>The loading state of a service.</summary>
public enum LoadingState { None, Loading, Loaded }

/// <summary>A service that loads something at start-up; the loading window follows its progress.</summary>
public interface ILoading
{
    LoadingState LoadingState { get; }
}

/// <summary>A service that needs the balance tables; it is called before the save is read.</summary>
public interface IResourceDependency
{
    Task OnResourceLoaded();
}

/// <summary>A service with entries in the save; it is called after all services have loaded theirs or their defaults.</summary>
public interface ISaveLoaded
{
    /// <summary>The position in the save, ascending; services with the same value keep the order of their bindings.</summary>
    int LoadOrder => 1;

    Task OnSaveLoaded() => Task.CompletedTask;
}

/// <summary>A service that is called in the last loading stage.</summary>
public interface IGameDependency
{
    Task OnGameLoaded();
}

/// <summary>Runs the loading stages one after another.</summary>
public interface ILoadingService
{
    /// <summary>Whether the last stage has ended.</summary>
    bool IsFinished { get; }

    /// <summary>Whether loading failed so badly that the game must be neither played nor saved.</summary>
    bool HasFailed { get; }

    void GameLoading();

    /// <summary>Sets <see cref="HasFailed"/>, which also prevents all further saving.</summary>
    void Fail();
}

/// <summary>What the loading window shows; <paramref name="Progress"/> runs from 0 to 1.</summary>
public readonly record struct LoadingInfo(float Progress, string ProgressInfo);
