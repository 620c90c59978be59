namespace Game.App.Saving;

internal enum EntryOutcome { Restored, Missing, Damaged }

/// <summary>Hands out the entries of one save; one that is damaged or gone comes from the save before it, where that has it.</summary>
internal sealed class SaveReader(ServicesPersistantDataDictionary table, Func<ServicesPersistantDataDictionary> readOlder)
{
    private readonly Lazy<ServicesPersistantDataDictionary> _older = new(readOlder);

    /// <summary>The worst that has happened to an entry. One that neither save has is no loss: it is newer than they are.</summary>
    public SaveProblem? Problem { get; private set; }

    /// <summary>False when neither save has a text that <paramref name="takeUp"/> could use.</summary>
    public bool Restore(string key, Func<string?, EntryOutcome> takeUp)
    {
        var outcome = Offer(table);
        if (outcome == EntryOutcome.Restored) return true;

        var olderOutcome = Offer(_older.Value);
        if (olderOutcome == EntryOutcome.Restored)
        {
            Log.Warning($"{key} is taken from the backup.");
            Problem ??= SaveProblem.RestoredFromBackup;
            return true;
        }

        if (outcome == EntryOutcome.Damaged || olderOutcome == EntryOutcome.Damaged) Problem = SaveProblem.PartlyLost;
        return false;

        EntryOutcome Offer(ServicesPersistantDataDictionary source) =>
            source.TryGetValue(key, out string? text) ? takeUp(text) : EntryOutcome.Missing;
    }
}
