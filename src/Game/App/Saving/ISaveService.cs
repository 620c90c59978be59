namespace Game.App.Saving;

/// <summary>A problem with the save that is shown to the player. The names are stored in <see cref="Preferences"/>.</summary>
public enum SaveProblem { RestoredFromBackup, PartlyLost, StartedAnew, CannotWrite }

/// <summary>Saves and loads the player's whole progress.</summary>
public interface ISaveService : IService, ILoading
{
    TwFile.RelativeLocation SaveLocation { get; }

    /// <summary>Emits each problem with the save once. Late subscribers get the earlier problems too.</summary>
    Observable<SaveProblem> Problems { get; }

    void Initialize();

    /// <summary>Call it when the player has seen the alert about a loss. Until then, every start reports the loss again.</summary>
    void MarkLossAsShown();

    void Load();

    /// <summary>Saves even while a tutorial disables saving, but not before loading has ended. Returns when the file is written.</summary>
    void ForceSave();

    /// <summary>Keeps a copy of the loaded file and reports a loss. For services that could not load part of their state.</summary>
    void ReportLoss();
}
