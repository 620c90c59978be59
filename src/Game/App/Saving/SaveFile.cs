using Game.App.Saving.Entries;

namespace Game.App.Saving;

/// <summary>
/// The save file. Writes are atomic, the previous save is kept as a backup, and a file that cannot be read is renamed, not deleted.
/// Not thread-safe.
/// </summary>
internal sealed class SaveFile(string path)
{
    private readonly GuardedFile _file = new(path);

    private bool _isDeleted;
    private string? _loadedPath;

    // The checksum of the file as it was last read or written. With another one it must not replace the backup.
    private uint? _expectedChecksum;
    private bool _isFileIncomplete;

    private string[] Candidates => [_file.Path, _file.BackupPath];

    /// <summary>Throws <see cref="FileUnavailableException"/>, and changes no file, when a file cannot be read at present.</summary>
    /// <param name="isLastAttempt">
    /// A file that was opened but still cannot be read counts as damaged, unless no other is left: the disk may only be offline.
    /// </param>
    public (StoredSave Save, SaveProblem? Problem) Read(bool isLastAttempt)
    {
        StoredSave? save = null;
        FileUnavailableException? diskFailure = null;
        var damaged = new Dictionary<string, string>();
        foreach (var candidate in Candidates)
        {
            try
            {
                if (GuardedFile.Read(candidate) is not { } content) continue;
                save = Parse(candidate, content);
                _expectedChecksum = Checksums.Of(content);
                _loadedPath = candidate;
                break;
            }
            catch (Exception exception) when (exception is not FileUnavailableException failure || (isLastAttempt && failure.IsOpened))
            {
                damaged.Add(candidate, exception.Message);
                diskFailure = exception as FileUnavailableException ?? diskFailure;
            }
        }

        if (save is null && diskFailure is not null) throw diskFailure;

        foreach (var (file, reason) in damaged)
        {
            Log.Error($"'{file}' cannot be read and is set aside: {reason}");
            _file.SetAside(file);
        }

        if (damaged.Count == 0) return (save ?? StoredSave.None, null);
        return save is null ? (StoredSave.None, SaveProblem.StartedAnew) : (save, SaveProblem.RestoredFromBackup);
    }

    /// <summary>The entries of the backup; none when it is missing or damaged, or was itself loaded.</summary>
    public StoredSave ReadOlder(bool isLastAttempt)
    {
        try
        {
            return _loadedPath == _file.Path ? ReadIfIntact(_file.BackupPath) : StoredSave.None;
        }
        catch (FileUnavailableException failure) when (isLastAttempt && failure.IsOpened)
        {
            Log.Warning(failure.Message);
            return StoredSave.None;
        }
    }

    /// <summary>The undamaged text of an entry from the save or else from the backup; null when neither has one.</summary>
    public string? LastTextOf(string key)
    {
        foreach (var file in Candidates)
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
        _file.KeepCopy(loaded);
        return true;
    }

    /// <param name="hurry">Ends the wait for another program that has the file open.</param>
    public void Write(ReadOnlyMemory<byte> content, CancellationToken hurry)
    {
        if (_isDeleted) return;

        _file.FinishSettingAside();
        SafeFile.Write(_file.Path, stream => stream.Write(content.Span), TargetForOldFile, hurry: hurry);
        _expectedChecksum = Checksums.Of(content.Span);
        _isFileIncomplete = false;
    }

    /// <summary>Deletes the save and its backup. Later writes are ignored.</summary>
    public void Delete()
    {
        _isDeleted = true;
        foreach (var file in Candidates.Where(File.Exists)) File.Delete(file);
    }

    private static StoredSave ReadIfIntact(string file)
    {
        if (GuardedFile.Read(file) is not { } content) return StoredSave.None;

        try
        {
            return Parse(file, content);
        }
        catch (Exception exception)
        {
            Log.Warning($"'{file}' cannot be read: {exception.Message}");
            return StoredSave.None;
        }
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

        return new(table, altered) { ListsAllEntries = Checksums.AreReadable(table) };
    }

    // The path that the file is renamed to before a new one takes its place; null to overwrite it.
    private string? TargetForOldFile()
    {
        if (Checksums.OfFile(_file.Path) != _expectedChecksum) return _file.UnusedDamagedPath();
        return _isFileIncomplete ? null : _file.BackupPath;
    }
}
