namespace Game.App.Saving;

/// <summary>Keeps the whole progress of the game in one save.</summary>
public interface ISaveService : IService, ILoading
{
    TwFile.RelativeLocation SaveLocation { get; }

    /// <summary>The last thing that went wrong with the save file.</summary>
    ReadOnlyReactiveProperty<SaveProblem> Problem { get; }

    void Initialize();

    void Load();

    /// <summary>Saves even when a tutorial has saving off, but not before loading has ended; returns with the file written.</summary>
    void ForceSave();

    /// <summary>Sets a copy of the loaded file aside, for when something of it could not be taken up.</summary>
    void KeepCopy();
}
