namespace Game.App.Saving;

/// <summary>The save on disk: always whole, with the one before it as a backup, and never losing a file that could not be read.</summary>
internal sealed class SaveFile(string path)
{
    private readonly Lock _writing = new();

    // Setting a file aside waits here while the disk is full or read-only, and nothing is overwritten until it is done.
    private readonly Queue<Action> _rescues = [];

    private long _lastWritten;
    private string? _loadedPath;

    // The file becomes the backup only while it holds exactly this, so a file damaged meanwhile never pushes out a good backup.
    private string? _knownText;
    private bool _isKnownTextFlawed;

    private string BackupPath => Sibling("backup");

    public (GameSaveDictionary Table, SaveProblem? Problem) Read()
    {
        bool damaged = false;
        foreach (string candidate in (string[])[path, BackupPath])
        {
            if (!File.Exists(candidate)) continue;
            try
            {
                string text = File.ReadAllText(candidate);
                var table = GameSaveDictionary.Parse(text);
                (_knownText, _loadedPath) = (text, candidate);
                return (table, damaged ? SaveProblem.RestoredFromBackup : null);
            }
            catch (Exception exception)
            {
                Log.Error($"'{candidate}' cannot be read and is set aside: {exception.Message}");
                Rescue(candidate, aside => File.Move(candidate, aside));
                damaged = true;
            }
        }
        return ([], damaged ? SaveProblem.StartedAnew : null);
    }

    /// <summary>The entries of the save before the loaded one; none when there is no such file to read.</summary>
    public GameSaveDictionary ReadOlder()
    {
        try
        {
            return _loadedPath == path && File.Exists(BackupPath) ? GameSaveDictionary.Parse(File.ReadAllText(BackupPath)) : [];
        }
        catch (Exception exception)
        {
            Log.Warning($"'{BackupPath}' cannot be read: {exception.Message}");
            return [];
        }
    }

    /// <summary>Keeps a copy of the loaded file, because the next save will lack something of it. False without a file, or twice.</summary>
    public bool KeepCopy()
    {
        if (_loadedPath is not { } loaded || _isKnownTextFlawed) return false;
        _isKnownTextFlawed = true;
        Rescue(loaded, aside => SafeFile.Write(aside, stream => stream.Write(File.ReadAllBytes(loaded))));
        return true;
    }

    /// <summary>Safe on any thread. A table is dropped when one with a higher number has been written before it.</summary>
    public void Write(GameSaveDictionary table, long number)
    {
        lock (_writing)
        {
            if (number < _lastWritten) return;
            FinishRescues();
            string text = table.ToJson();
            SafeFile.Write(path, text, keepOldAs: PlaceForOldFile());
            (_knownText, _isKnownTextFlawed, _lastWritten) = (text, false, number);
        }
    }

    /// <summary>Removes the save and its backup for good; a write that is still on its way is dropped.</summary>
    public void Delete()
    {
        lock (_writing)
        {
            _lastWritten = long.MaxValue;
            foreach (string file in ((string[])[path, BackupPath]).Where(File.Exists)) File.Delete(file);
        }
    }

    private string? PlaceForOldFile() =>
        !File.Exists(path) ? null
        : File.ReadAllText(path) != _knownText ? FreePlaceAside()
        : _isKnownTextFlawed ? null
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
