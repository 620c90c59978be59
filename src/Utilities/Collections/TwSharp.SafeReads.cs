/*
 * Reads from collections that may be null, empty or too short, returning a default where a plain
 * read would throw; GetElementAt is the exception and throws when the index is out of range. The
 * list version of TryGet relies on TryGetValue, which does the range check.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Tarnwick.Utils;

public static partial class TwSharp
{
    // Lists and arrays implement both interfaces; without the priority the call would be ambiguous.
    [OverloadResolutionPriority(1)]
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IReadOnlyCollection<T>? list) => list is not { Count: > 0 };

    /// <summary>
    /// Serves types that implement ICollection but not IReadOnlyCollection.
    /// </summary>
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this ICollection<T>? list) => list is not { Count: > 0 };

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static T? TryGet<T>(this IReadOnlyList<T>? list, int index, T? defaultValue = default) =>
        list.TryGetValue(index, out var value) ? value : defaultValue;

    public static bool TryGetValue<T>(this IReadOnlyList<T>? list, int index, [MaybeNullWhen(false)] out T value)
    {
        var inRange = list is not null && index >= 0 && index < list.Count;
        // The list is read only after the range check, so a negative index also gives the default.
        value = inRange ? list![index] : default;
        return inRange;
    }

    /// <summary>The stored value or <paramref name="defaultValue"/>; the type's default for a null dictionary or key.</summary>
    public static TValue? TryGet<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue>? dic, TKey? key, TValue? defaultValue = default)
    {
        if (dic is null || key is null) return default;
        return dic.TryGetValue(key, out var value) ? value : defaultValue;
    }

    /// <summary>
    /// The pattern needs at least one element, so null and empty lists both fall through to the
    /// default.
    /// </summary>
    public static T? TryGetLast<T>(this IReadOnlyList<T>? list) => list is [.., var last] ? last : default;

    public static T GetElementAt<T>(this IEnumerable<T> source, int index) => source.ElementAt(index);

    /// <summary>
    /// For value types the default itself counts, so 0 and false return true; the second test is
    /// for reference types.
    /// </summary>
    public static bool IsDefaultOrNull<T>([NotNullWhen(false)] this T? obj) =>
        EqualityComparer<T?>.Default.Equals(obj, default) || (!typeof(T).IsValueType && obj.IsMissing());

    /// <summary>
    /// The number is not checked against the enum's members, so an undefined one converts without
    /// an exception.
    /// </summary>
    public static T ToEnum<T>(this int intValue) where T : Enum => (T)Enum.ToObject(typeof(T), intValue);
}
