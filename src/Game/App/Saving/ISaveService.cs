namespace Game.App.Saving;

/// <summary>A problem with the save that is shown to the player. The names are stored in <see cref="Preferences"/>.</summary>
public enum SaveProblem
{
    RestoredFromBackup,
    PartlyLost,
    StartedAnew,
    DiskFull,

    /// <summary>Any other reason than a full disk.</summary>
    CannotWrite,

    /// <summary>The folder holds progress that this game does not have, so it must not save there any more.</summary>
    OtherProgress,

    /// <summary>The save on closing the game failed; shown at the next start.</summary>
    ClosedUnsaved,
}

/// <summary>Saves and loads the player's whole progress.</summary>
public interface ISaveService : IService, ILoading
{
    TwFile.RelativeLocation SaveLocation { get; }

    /// <summary>
    /// Emits each problem with the save once, and a failed write again after a successful one. Late subscribers get all earlier problems.
    /// </summary>
    Observable<SaveProblem> Problems { get; }

    /// <summary>Whether loading failed because the save file could not be opened.</summary>
    bool IsUnavailable { get; }

    /// <summary>Starts examining the saved classes on a worker thread. Has to be called before <see cref="Initialize"/>.</summary>
    void Prepare();

    /// <summary>Loads the save; waits a moment for a file that another program has open.</summary>
    Task Initialize();

    /// <summary>Call it when the player has seen the alert about a loss. Until then, every start reports the loss again.</summary>
    void MarkLossAsShown();

    void Load();

    /// <summary>
    /// Saves even while a tutorial disables saving, but not before loading has ended. Returns whether the file was written; if another
    /// program has it open, that follows on a worker thread.
    /// </summary>
    bool ForceSave();

    /// <summary>
    /// Call it when the player has closed the alert about <see cref="SaveProblem.OtherProgress"/>. Saves if that is possible again, and
    /// otherwise ends the program.
    /// </summary>
    void SaveOrQuit();

    /// <summary>Keeps a copy of the loaded file and reports a loss. For services that could not load part of their state.</summary>
    void ReportLoss();
}
