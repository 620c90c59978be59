namespace Game.App.Saving;

/// <summary>Remembers which balance version the progress was last played with.</summary>
public interface IVersionService : IService, IAlwaysSaved
{
    string SavedVersion { get; }

    bool VersionChanged();

    void UpdateVersion();
}
