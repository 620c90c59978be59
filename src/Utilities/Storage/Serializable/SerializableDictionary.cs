/*
 * Makes a dictionary storable by copying it into two lists and back. OnBeforeSerialize fills the
 * lists for the serializer; OnAfterDeserialize rebuilds the entries from them through Fill and
 * then drops them. A key and its value belong together only by their position, so both lists must
 * have the same length and order.
 */
namespace Tarnwick.Utils;

/// <summary>A dictionary that <see cref="PlainJson"/> stores as two parallel lists, "keys" and "values".</summary>
public partial class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue>, ISerializationHooks, IGotReadOnlyName
    where TKey : notnull
{
    // The names of the fields are the names in the stored text.
    [Stored] private List<TKey>? keys;
    [Stored] private List<TValue>? values;

    public virtual string GetReadOnlyName() => GetType().ToDuvoStringType().AddSpacesToSentence();

    public virtual void OnBeforeSerialize()
    {
        keys = [.. Keys];
        values = [.. Values];
    }

    public virtual void OnAfterDeserialize()
    {
        Clear();
        // Without keys the dictionary stays empty. A missing value list counts as empty, so three
        // keys without one make Fill log 3 against 0 and add nothing.
        if (keys is not null) Fill(keys, values ?? []);
        keys = null;
        values = null;
    }

    private void Fill(List<TKey> storedKeys, List<TValue> storedValues)
    {
        if (storedKeys.Count != storedValues.Count)
        {
            Log.Error($"there are {storedKeys.Count} keys ({typeof(TKey).Name}) and {storedValues.Count} values ({typeof(TValue).Name}) "
                + $"after deserialization in {GetType().Name}. Make sure that both key and value types are serializable.");
            return;
        }

        foreach (var (key, value) in storedKeys.Zip(storedValues))
        {
            if (key is null)
            {
                Log.Error($"{GetType().Name}: a stored value has no key and was left out");
                continue;
            }

            if (ContainsKey(key)) Log.Error($"{GetType().Name}: the key \"{key}\" is stored more than once; the last value is used");
            // The indexer overwrites where Add would throw: a key stored with 1 and then with 2
            // ends up with 2.
            this[key] = value;
        }
    }
}

/// <summary>A stored dictionary whose keys are the values of an enumeration.</summary>
public abstract partial class SerializableDictionary_ForEnum<TKey, TValue> : SerializableDictionary<TKey, TValue> where TKey : struct, Enum
{
    /// <summary>
    /// A class used as TValue needs a public parameterless constructor, or this throws. An entry
    /// already present is replaced.
    /// </summary>
    public virtual void Create(TKey key) => this[key] = Activator.CreateInstance<TValue>();
}
