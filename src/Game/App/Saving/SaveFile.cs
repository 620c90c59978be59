namespace Game.App.Saving;

/// <summary>What the player has to be told about the save.</summary>
public enum SaveProblem { None, RestoredFromBackup, StartedAnew, CannotWrite }

/// <summary>The save on disk: always whole, with the one before it as a backup, and never losing a file that could not be read.</summary>
internal sealed class SaveFile(string path)
{
    private readonly Lock _writing = new();
    private long _lastWritten;
    private string? _loadedPath;

    // The file becomes the backup only while it holds exactly this, so a file damaged meanwhile never pushes out a good backup.
    private string? _goodText;

    private string BackupPath => Sibling("backup");

    /// <summary>Throws when a file is there that can be neither read nor moved out of the way.</summary>
    public (GameSaveDictionary Table, SaveProblem Problem) Read()
    {
        bool damaged = false;
        foreach (string candidate in (string[])[path, BackupPath])
        {
            if (!File.Exists(candidate)) continue;
            if (TryRead(candidate) is { } table) return (table, damaged ? SaveProblem.RestoredFromBackup : SaveProblem.None);
            File.Move(candidate, FreePlaceAside());
            damaged = true;
        }
        return ([], damaged ? SaveProblem.StartedAnew : SaveProblem.None);
    }

    /// <summary>Keeps a copy of the file that was loaded, because the next save will lack something of it.</summary>
    public void KeepCopy()
    {
        if (_loadedPath is not null) File.Copy(_loadedPath, FreePlaceAside());
    }

    /// <summary>Safe on any thread. A table is dropped when one with a higher number has been written before it.</summary>
    public void Write(GameSaveDictionary table, long number)
    {
        lock (_writing)
        {
            if (number < _lastWritten) return;
            string text = table.ToJson(), fresh = Sibling("new");
            SafeFile.Write(fresh, text);
            // Dying between the two moves leaves no save but a good backup, which the next start loads.
            if (File.Exists(path)) File.Move(path, File.ReadAllText(path) == _goodText ? BackupPath : FreePlaceAside(), overwrite: true);
            File.Move(fresh, path);
            (_goodText, _lastWritten) = (text, number);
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

    private GameSaveDictionary? TryRead(string candidate)
    {
        try
        {
            string text = File.ReadAllText(candidate);
            var table = GameSaveDictionary.Parse(text);
            (_goodText, _loadedPath) = (text, candidate);
            return table;
        }
        catch (Exception exception)
        {
            Log.Error($"'{candidate}' cannot be read and is set aside: {exception.Message}");
            return null;
        }
    }

    private string FreePlaceAside() =>
        Enumerable.Range(1, int.MaxValue - 1).Select(number => Sibling($"damaged {number}")).First(place => !Path.Exists(place));

    private string Sibling(string role) => Path.ChangeExtension(path, role + Path.GetExtension(path));
}
