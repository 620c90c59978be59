namespace Game.App.Saving;

/// <summary>What the player has to be told about the save.</summary>
public enum SaveProblem { RestoredFromBackup, PartlyLost, StartedAnew, CannotWrite }

/// <summary>Keeps the whole progress of the game in one save.</summary>
public interface ISaveService : IService, ILoading
{
    TwFile.RelativeLocation SaveLocation { get; }

    /// <summary>All that has gone wrong with the save file in this run, each thing once, also for those who subscribe late.</summary>
    Observable<SaveProblem> Problems { get; }

    void Initialize();

    /// <summary>The player has been shown what was lost. Until then, every start reports it again.</summary>
    void MarkTold();

    void Load();

    /// <summary>Saves even when a tutorial has saving off, but not before loading has ended; returns with the file written.</summary>
    void ForceSave();

    /// <summary>Sets a copy of the loaded file aside and reports it, for when something of it could not be taken up.</summary>
    void ReportLoss();
}
