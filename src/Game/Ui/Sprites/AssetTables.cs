namespace Game.Ui.Sprites;

/// <summary>Pictures by the id of a record. If several entries have the same key, the first one is used.</summary>
public sealed partial class SpritesDictionaryScriptableObject(params (string Key, Sprite? Sprite)[] entries)
{
    public Sprite? this[string key] => Array.Find(entries, entry => entry.Key == key).Sprite;

    public Sprite? GetRandom() => entries.GetRandom().Sprite;
}

/// <summary>Assets of one kind by key.</summary>
public abstract partial class AssetDictionaryGenericScriptableObject<T>
{
    public abstract IReadOnlyDictionary<string, T> GetDictionary();
}

/// <summary>One asset for each value of an enumeration, in its order; values beyond the list get the default.</summary>
public abstract partial class EnumeratedAssetBase<TEnum, TObject>(TObject? defaultAsset, params TObject?[] enumeratedObjects)
    where TEnum : struct, Enum
    where TObject : class
{
    public virtual TObject? Get(TEnum key) =>
        Convert.ToInt32(key) is var index and >= 0 && index < enumeratedObjects.Length ? enumeratedObjects[index] : defaultAsset;
}
