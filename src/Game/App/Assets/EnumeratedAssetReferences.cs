namespace Game.App.Assets;

/// <summary>One asset reference for each value of an enumeration, in the order of the values.</summary>
public class EnumeratedAssetReferences<TKey, TAsset>(List<EnumeratedReference> references) where TKey : struct, Enum where TAsset : class
{
    public string? GetReference(TKey key) => Entry(key)?.Reference;

    public Task GetAssync(TKey key, Action<TAsset?>? onExit)
    {
        if (Entry(key) is { } entry) return entry.GetAsync(onExit);
        Log.Guard(() => onExit?.Invoke(null), this);
        return Task.CompletedTask;
    }

    private EnumeratedReference? Entry(TKey key) => references.ElementAtOrDefault(Convert.ToInt32(key));
}
