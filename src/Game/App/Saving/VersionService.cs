namespace Game.App.Saving;

/// <inheritdoc cref="IVersionService"/>
public sealed class VersionService : IVersionService, IAutoPersistent
{
    /// <summary>
    /// Not the version of the program. A new one refills every player's videos and, if "reset.shouldReset" is 1, starts every game over.
    /// </summary>
    public const string balanceVersion = "0.0.8a-4-release";

    [Persistent] private string _savedVersion = "";

    public string SavedVersion => string.IsNullOrEmpty(_savedVersion) ? balanceVersion : _savedVersion;

    public bool VersionChanged() => SavedVersion != balanceVersion;

    public void UpdateVersion() => _savedVersion = balanceVersion;
}
