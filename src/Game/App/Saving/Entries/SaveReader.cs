namespace Game.App.Saving.Entries;

internal enum EntryOutcome { Restored, Missing, Damaged }

/// <summary>The entries of a save, and the keys of those with a wrong checksum.</summary>
internal sealed record StoredSave(ServicesPersistantDataDictionary Table, HashSet<string> Altered)
{
    /// <summary>Whether every entry is known that the save had when it was written. A further one was not lost, but never there.</summary>
    public bool ListsAllEntries { get; init; }

    public static StoredSave None => new(new GameSaveDictionary([]), []);
}

/// <summary>Restores the entries of a save. A damaged or missing entry is taken from the backup if possible.</summary>
internal sealed class SaveReader(StoredSave save, Func<StoredSave> readOlder)
{
    private readonly Lazy<StoredSave> _older = new(readOlder);

    /// <summary>The worst problem so far. An entry that is in neither save is no problem: the game has it since a later version.</summary>
    public SaveProblem? Problem { get; private set; }

    /// <summary>Returns false when neither save has a text that <paramref name="load"/> accepts.</summary>
    public bool Restore(string key, Func<string?, EntryOutcome> load)
    {
        var outcome = LoadIntact(save);
        if (outcome == EntryOutcome.Restored) return true;

        // An older build wrote this save. The backup may be of a newer one, if the player has put an old save back.
        if (outcome == EntryOutcome.Missing && save.ListsAllEntries) return false;

        var olderOutcome = LoadIntact(_older.Value);
        if (olderOutcome == EntryOutcome.Restored)
        {
            Log.Warning($"{key} is taken from the backup.");
            Problem ??= SaveProblem.RestoredFromBackup;
            return true;
        }

        if (outcome == EntryOutcome.Damaged || olderOutcome == EntryOutcome.Damaged) Problem = SaveProblem.PartlyLost;

        // An entry with a wrong checksum that can still be read is closer to the player's progress than the defaults.
        return TryLoadAltered(save) || TryLoadAltered(_older.Value);

        EntryOutcome Load(StoredSave source) => source.Table.TryGetValue(key, out var text) ? load(text) : EntryOutcome.Missing;

        EntryOutcome LoadIntact(StoredSave source) => source.Altered.Contains(key) ? EntryOutcome.Damaged : Load(source);

        bool TryLoadAltered(StoredSave source) => source.Altered.Contains(key) && Load(source) == EntryOutcome.Restored;
    }
}
