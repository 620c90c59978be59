namespace Game.App.Saving;

/// <summary>Stores the balance version with which the progress was last played.</summary>
public interface IVersionService : IService, IAlwaysSaved
{
    string SavedVersion { get; }

    bool VersionChanged();

    void UpdateVersion();
}
