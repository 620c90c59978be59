namespace Game.App.Saving;

/// <summary>Keeps the whole progress of the game in one save.</summary>
public interface ISaveService : IService, ILoading
{
    TwFile.RelativeLocation SaveLocation { get; }

    /// <summary>The last thing that went wrong with the save file.</summary>
    ReadOnlyReactiveProperty<SaveProblem> Problem { get; }

    void Initialize();

    void Load();

    /// <summary>Saves even while a tutorial has switched saving off, but never before loading has ended; returns when the file is written.</summary>
    void ForceSave();

    /// <summary>Sets a copy of the loaded file aside, for when something of it could not be taken up.</summary>
    void KeepCopy();
}
