namespace Game.App.Saving;

/// <summary>Keeps the whole progress of the game in one save.</summary>
public interface ISaveService : IService, ILoading
{
    void Initialize();

    void Load();

    /// <summary>Saves even while a tutorial has switched saving off; returns when the file is written.</summary>
    void ForceSave();
}
