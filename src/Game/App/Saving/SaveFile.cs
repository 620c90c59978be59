using Game.App.Saving.Entries;

namespace Game.App.Saving;

/// <summary>
/// The save file. Writes are atomic, the previous save is kept as a backup, and a file that cannot be read is renamed, not deleted.
/// Not thread-safe.
/// </summary>
internal sealed class SaveFile(string path)
{
    // Renames and copies of damaged files that failed, for example on a full disk. Nothing is written until they have succeeded.
    private readonly Queue<Action> _pendingQuarantines = [];

    private bool _isDeleted;
    private string? _loadedPath;

    // The checksum of the file as it was last read or written. With another one it must not replace the backup.
    private uint? _expectedChecksum;
    private bool _isFileIncomplete;

    private string BackupPath => Sibling("backup");

    /// <summary>
    /// Throws <see cref="SaveUnavailableException"/>, and changes no file, when a file cannot be opened, or when the disk fails and no
    /// save can be read.
    /// </summary>
    public (StoredSave Save, SaveProblem? Problem) Read()
    {
        StoredSave? save = null;
        SaveUnavailableException? diskFailure = null;
        var damaged = new Dictionary<string, string>();
        foreach (var candidate in (string[])[path, BackupPath])
        {
            using var stream = OpenIfExists(candidate);
            if (stream is null) continue;

            try
            {
                var content = ReadToEnd(stream);
                save = Parse(candidate, content);
                _expectedChecksum = Checksums.Of(content);
                _loadedPath = candidate;
                break;
            }
            catch (Exception exception)
            {
                damaged.Add(candidate, exception.Message);
                if (exception is IOException failure) diskFailure = new SaveUnavailableException(candidate, failure);
            }
        }

        // The files may be intact, for example on a network drive that is offline.
        if (save is null && diskFailure is not null) throw diskFailure;

        foreach (var (file, reason) in damaged)
        {
            Log.Error($"'{file}' cannot be read and is set aside: {reason}");
            Quarantine(file, target => File.Move(file, target));
        }

        if (damaged.Count == 0) return (save ?? StoredSave.None, null);
        return save is null ? (StoredSave.None, SaveProblem.StartedAnew) : (save, SaveProblem.RestoredFromBackup);
    }

    /// <summary>The entries of the backup; none when it is missing or damaged, or was itself loaded.</summary>
    public StoredSave ReadOlder() => _loadedPath == path ? ReadIfIntact(BackupPath) : StoredSave.None;

    /// <summary>The undamaged text of an entry from the save or else from the backup; null when neither has one.</summary>
    public string? LastTextOf(string key)
    {
        foreach (var file in (string[])[path, BackupPath])
        {
            var save = StoredSave.None;
            Log.Guard(() => save = ReadIfIntact(file), file);
            if (!save.Altered.Contains(key) && save.Table.TryGetValue(key, out var text)) return text;
        }

        return null;
    }

    /// <summary>
    /// Keeps a copy of the loaded file, because the next save will lack some of its data. Returns false if there is no loaded file or
    /// it was copied before.
    /// </summary>
    public bool KeepCopy()
    {
        if (_loadedPath is not { } loaded || _isFileIncomplete) return false;

        _isFileIncomplete = true;
        Quarantine(loaded, target => SafeFile.Write(target, stream => stream.Write(File.ReadAllBytes(loaded))));
        return true;
    }

    public void Write(ReadOnlyMemory<byte> content)
    {
        if (_isDeleted) return;

        FinishQuarantines();
        SafeFile.Write(path, stream => stream.Write(content.Span), keepOldAs: TargetForOldFile());
        _expectedChecksum = Checksums.Of(content.Span);
        _isFileIncomplete = false;
    }

    /// <summary>Deletes the save and its backup. Later writes are ignored.</summary>
    public void Delete()
    {
        _isDeleted = true;
        foreach (var file in ((string[])[path, BackupPath]).Where(File.Exists)) File.Delete(file);
    }

    private static StoredSave ReadIfIntact(string file)
    {
        using var stream = OpenIfExists(file);
        if (stream is null) return StoredSave.None;

        try
        {
            return Parse(file, ReadToEnd(stream));
        }
        catch (Exception exception)
        {
            Log.Warning($"'{file}' cannot be read: {exception.Message}");
            return StoredSave.None;
        }
    }

    private static FileStream? OpenIfExists(string file)
    {
        try
        {
            return new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        }
        catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
        {
            return null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            throw new SaveUnavailableException(file, exception);
        }
    }

    private static byte[] ReadToEnd(FileStream stream)
    {
        var content = new byte[stream.Length];
        stream.ReadExactly(content);
        return content;
    }

    private static StoredSave Parse(string file, byte[] content)
    {
        using var text = new StreamReader(new MemoryStream(content));
        var table = GameSaveDictionary.Parse(text.ReadToEnd());
        var altered = Checksums.FindAltered(table);
        if (altered.Count > 0)
        {
            Log.Warning($"'{file}' has wrong checksums for {string.Join(", ", altered)}. "
                + $"To edit a save by hand, rename its key \"{Checksums.Key}\".");
        }

        return new(table, altered);
    }

    // The path that the file is renamed to before a new one takes its place; null to overwrite it.
    private string? TargetForOldFile()
    {
        if (!File.Exists(path)) return null;
        if (Checksums.OfFile(path) != _expectedChecksum) return UnusedQuarantinePath();
        return _isFileIncomplete ? null : BackupPath;
    }

    private void Quarantine(string file, Action<string> moveOrCopy)
    {
        _pendingQuarantines.Enqueue(() =>
        {
            if (File.Exists(file)) moveOrCopy(UnusedQuarantinePath());
        });
        try
        {
            FinishQuarantines();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"'{file}' stays where it is until it can be set aside: {failure.Message}");
        }
    }

    private void FinishQuarantines()
    {
        while (_pendingQuarantines.TryPeek(out var quarantine))
        {
            quarantine();
            _pendingQuarantines.Dequeue();
        }
    }

    private string UnusedQuarantinePath() =>
        Enumerable.Range(1, int.MaxValue - 1).Select(number => Sibling($"damaged {number}")).First(target => !Path.Exists(target));

    private string Sibling(string suffix) => Path.ChangeExtension(path, suffix + Path.GetExtension(path));
}
