namespace Game.App.Saving;

/// <inheritdoc cref="IVersionService"/>
public sealed class VersionService : IVersionService, IAutoPersistent
{
    public const string balanceVersion = "0.0.8a-4-release";

    [Persistent] private string _savedVersion = "";

    public string SavedVersion => string.IsNullOrEmpty(_savedVersion) ? balanceVersion : _savedVersion;

    public bool VersionChanged() => SavedVersion != balanceVersion;

    public void UpdateVersion() => _savedVersion = balanceVersion;
}
