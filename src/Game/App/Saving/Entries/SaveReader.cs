namespace Game.App.Saving.Entries;

internal enum EntryOutcome { Restored, Missing, Damaged }

/// <summary>The entries of a save, with the keys of those that are not as the game wrote them.</summary>
internal sealed record StoredSave(ServicesPersistantDataDictionary Table, HashSet<string> Altered)
{
    public static StoredSave None => new(new GameSaveDictionary([]), []);
}

/// <summary>Hands out the entries of one save; one that is damaged or gone comes from the save before it, where that has it.</summary>
internal sealed class SaveReader(StoredSave save, Func<StoredSave> readOlder)
{
    private readonly Lazy<StoredSave> _older = new(readOlder);

    /// <summary>The worst that has happened to an entry. One that neither save has is no loss: it is newer than they are.</summary>
    public SaveProblem? Problem { get; private set; }

    /// <summary>False when neither save has a text that <paramref name="takeUp"/> could use.</summary>
    public bool Restore(string key, Func<string?, EntryOutcome> takeUp)
    {
        var outcome = OfferSound(save);
        if (outcome == EntryOutcome.Restored) return true;

        var olderOutcome = OfferSound(_older.Value);
        if (olderOutcome == EntryOutcome.Restored)
        {
            Log.Warning($"{key} is taken from the backup.");
            Problem ??= SaveProblem.RestoredFromBackup;
            return true;
        }

        if (outcome == EntryOutcome.Damaged || olderOutcome == EntryOutcome.Damaged) Problem = SaveProblem.PartlyLost;
        // An altered entry that still reads is nearer to what the player had than the defaults are.
        return TakesAltered(save) || TakesAltered(_older.Value);

        EntryOutcome Offer(StoredSave source) => source.Table.TryGetValue(key, out var text) ? takeUp(text) : EntryOutcome.Missing;

        EntryOutcome OfferSound(StoredSave source) => source.Altered.Contains(key) ? EntryOutcome.Damaged : Offer(source);

        bool TakesAltered(StoredSave source) => source.Altered.Contains(key) && Offer(source) == EntryOutcome.Restored;
    }
}
