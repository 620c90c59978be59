/*
 * Draws the asset tables for editing: sprites by key, a dictionary, and one asset for each
 * enumeration value.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Ui.Sprites;

public sealed partial class SpritesDictionaryScriptableObject : IDUVO
{
    void IDUVO.Inspect()
    {
        "Sprites by key".DuvoLabel().Nl();
        // The entries are value tuples, so they are edited by reference; changes to a copy would
        // not reach the array.
        foreach (ref var entry in entries.AsSpan())
        {
            entry.Sprite.Draw(entry.Key, defaultButtonSize, defaultButtonSize);
            Edit(ref entry.Key);
            Edit(ref entry.Sprite).Nl();
        }
    }
}

public abstract partial class AssetDictionaryGenericScriptableObject<T> : IDUVO
{
    private CollectionInspectorMeta ListMeta => field ??= CollectionInspectorMeta.Fixed("Dictionary");

    /// <summary>
    /// The dictionary is read-only, so the list works on a copy of it.
    /// </summary>
    void IDUVO.Inspect() => ListMeta.Edit_Dictionary(GetDictionary().ToDictionary()).Nl();
}

public abstract partial class EnumeratedAssetBase<TEnum, TObject> : IDUVO
{
    void IDUVO.Inspect()
    {
        $"Defaul {NameOf(defaultAsset)}".DuvoLabel().Nl();
        $"Enumerated {typeof(TObject).ToDuvoStringType()}".DuvoLabel().Nl();
        foreach (var key in Enum.GetValues<TEnum>())
        {
            var index = Convert.ToInt32(key);
            // Values without a slot of their own are skipped, by the same range as in Get: with
            // three objects, the value 3 gets the default asset and has no row here.
            if (index < 0 || index >= enumeratedObjects.Length) continue;

            $"{key} {NameOf(enumeratedObjects[index])}".DuvoLabel().Write();
            Edit(ref enumeratedObjects[index]).Nl();
        }
    }

    private static string NameOf(TObject? asset) => asset?.GetNameForInspector() ?? $"No {typeof(TObject).ToDuvoStringType()}";
}
