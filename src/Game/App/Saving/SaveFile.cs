using Game.App.Saving.Entries;

namespace Game.App.Saving;

/// <summary>The save on disk: always whole, with the one before it as a backup, and never losing a file that could not be read.</summary>
/// <remarks>For one thread at a time.</remarks>
internal sealed class SaveFile(string path)
{
    // Setting a file aside waits here while the disk is full or read-only, and nothing is overwritten until it is done.
    private readonly Queue<Action> _rescues = [];

    private bool _isDeleted;
    private string? _loadedPath;

    // The file becomes the backup only while it has this checksum, so a file damaged meanwhile never pushes out a good backup.
    private uint? _knownSum;
    private bool _isKnownFileFlawed;

    private string BackupPath => Sibling("backup");

    public (StoredSave Save, SaveProblem? Problem) Read()
    {
        var damaged = false;
        foreach (var candidate in (string[])[path, BackupPath])
        {
            if (!File.Exists(candidate)) continue;
            try
            {
                var save = Parse(candidate);
                (_knownSum, _loadedPath) = (Checksums.OfFile(candidate), candidate);
                return (save, damaged ? SaveProblem.RestoredFromBackup : null);
            }
            catch (Exception exception)
            {
                Log.Error($"'{candidate}' cannot be read and is set aside: {exception.Message}");
                Rescue(candidate, aside => File.Move(candidate, aside));
                damaged = true;
            }
        }
        return (StoredSave.None, damaged ? SaveProblem.StartedAnew : null);
    }

    /// <summary>The entries of the save before the loaded one; none when there is no such file to read.</summary>
    public StoredSave ReadOlder()
    {
        try
        {
            return _loadedPath == path && File.Exists(BackupPath) ? Parse(BackupPath) : StoredSave.None;
        }
        catch (Exception exception)
        {
            Log.Warning($"'{BackupPath}' cannot be read: {exception.Message}");
            return StoredSave.None;
        }
    }

    /// <summary>Keeps a copy of the loaded file, because the next save will lack something of it. False without a file, or twice.</summary>
    public bool KeepCopy()
    {
        if (_loadedPath is not { } loaded || _isKnownFileFlawed) return false;
        _isKnownFileFlawed = true;
        Rescue(loaded, aside => SafeFile.Write(aside, stream => stream.Write(File.ReadAllBytes(loaded))));
        return true;
    }

    public void Write(ReadOnlyMemory<byte> content)
    {
        if (_isDeleted) return;
        FinishRescues();
        SafeFile.Write(path, stream => stream.Write(content.Span), keepOldAs: PlaceForOldFile());
        (_knownSum, _isKnownFileFlawed) = (Checksums.Of(content.Span), false);
    }

    /// <summary>Removes the save and its backup for good: later writes are dropped.</summary>
    public void Delete()
    {
        _isDeleted = true;
        foreach (var file in ((string[])[path, BackupPath]).Where(File.Exists)) File.Delete(file);
    }

    private static StoredSave Parse(string file)
    {
        var table = GameSaveDictionary.Parse(File.ReadAllText(file));
        var altered = Checksums.FindAltered(table);
        if (altered.Count > 0)
        {
            Log.Warning($"'{file}' has wrong checksums for {string.Join(", ", altered)}. "
                + $"To edit a save by hand, rename its key \"{Checksums.Key}\".");
        }

        return new(table, altered);
    }

    private string? PlaceForOldFile() =>
        !File.Exists(path) ? null
        : Checksums.OfFile(path) != _knownSum ? FreePlaceAside()
        : _isKnownFileFlawed ? null
        : BackupPath;

    private void Rescue(string file, Action<string> putAside)
    {
        _rescues.Enqueue(() =>
        {
            if (File.Exists(file)) putAside(FreePlaceAside());
        });
        try
        {
            FinishRescues();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"'{file}' stays where it is until it can be set aside: {failure.Message}");
        }
    }

    private void FinishRescues()
    {
        for (; _rescues.TryPeek(out var rescue); _rescues.Dequeue()) rescue();
    }

    private string FreePlaceAside() =>
        Enumerable.Range(1, int.MaxValue - 1).Select(number => Sibling($"damaged {number}")).First(place => !Path.Exists(place));

    private string Sibling(string role) => Path.ChangeExtension(path, role + Path.GetExtension(path));
}
