namespace Game.App.Loading;

/// <summary>How far a service is with its loading.</summary>
public enum LoadingState { None, Loading, Loaded }

/// <summary>A service that loads something at start-up; the loading window follows its progress.</summary>
public interface ILoading
{
    LoadingState LoadingState { get; }
}

/// <summary>A service that prepares itself from the balance tables, before the save is read.</summary>
public interface IResourceDependency
{
    Task OnResourceLoaded();
}

/// <summary>A participant of the save; it is called once every participant has its saved state or its defaults.</summary>
public interface ISaveLoaded
{
    /// <summary>Orders the participants inside the save, ascending; equal ones keep the order of their bindings.</summary>
    int LoadOrder => 1;

    Task OnSaveLoaded() => Task.CompletedTask;
}

/// <summary>A service that starts a game process in the last loading stage.</summary>
public interface IGameDependency
{
    Task OnGameLoaded();
}

/// <summary>Runs the loading stages, one after another.</summary>
public interface ILoadingService
{
    /// <summary>True once the last stage has ended.</summary>
    bool IsFinished { get; }

    /// <summary>True when loading went so wrong that the game must neither be played nor saved.</summary>
    bool HasFailed { get; }

    void GameLoading();

    /// <summary>Gives up on this run: from now on nothing is saved.</summary>
    void Fail();
}

/// <summary>What the loading window shows; <paramref name="Progress"/> runs from 0 to 1.</summary>
public readonly record struct LoadingInfo(float Progress, string ProgressInfo);
