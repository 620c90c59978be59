/*
 * Reads a dictionary entry, storing a new object or the given value first if the key is missing.
 * Both methods ask CanStore beforehand; for a null dictionary or key it logs an error, and they
 * return the type's default without storing anything.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

public static partial class TwSharp
{
    public static TValue GetOrCreate<TKey, TValue>(this IDictionary<TKey, TValue>? dic, TKey? key) where TValue : new()
    {
        if (!CanStore(dic, key)) return default!;
        // A stored null counts as found, so it is returned and not replaced.
        if (dic.TryGetValue(key, out var value)) return value;

        value = new TValue();
        dic[key] = value;
        return value;
    }

    public static TValue GetOrSet<TKey, TValue>(this IDictionary<TKey, TValue>? dic, TKey? key, TValue defaultVal)
    {
        if (!CanStore(dic, key)) return default!;
        if (dic.TryGetValue(key, out var value)) return value;

        dic[key] = defaultVal;
        return defaultVal;
    }

    private static bool CanStore<TKey, TValue>([NotNullWhen(true)] IDictionary<TKey, TValue>? dic, [NotNullWhen(true)] TKey? key)
    {
        if (dic is not null && key is not null) return true;

        Log.Error($"Dictionary of {nameof(TKey)}{nameof(TValue)} {(dic is null ? "IS NULL" : "")} for key {key.GetNameForInspector()}");
        return false;
    }
}
