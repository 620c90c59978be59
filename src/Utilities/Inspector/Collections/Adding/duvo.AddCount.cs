namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>A collection's label with the number of its elements, or with the name of its only one.</summary>
    /// <param name="entered">The collection's section is open, so that its elements can be seen.</param>
    public static string AddCount<T>(this string? txt, IReadOnlyCollection<T>? lst, bool entered = false)
    {
        return txt.AddCount(lst, entered, NameOfOnly);

        static string? NameOfOnly(T only) => only.IsNullOrDestroyed_Obj()
            ? null
            : (only as IGotReadOnlyName)?.GetReadOnlyName() ?? (only as IGotName)?.NameForInspector ?? only.GetNameForInspector();
    }

    public static TextLabel AddCount<T>(this TextLabel label, IReadOnlyCollection<T>? lst, bool entered = false) =>
        label with { Label = label.Label.AddCount(lst, entered) };

    /// <summary>A dictionary's label with the number of its entries, or with key and value of its only one.</summary>
    private static TextLabel AddCount<K, V>(this TextLabel label, Dictionary<K, V>? dic, bool entered) where K : notnull =>
        label with { Label = label.Label.AddCount(dic, entered, NameOfPair) };

    private static string AddCount<T>(this string? txt, IReadOnlyCollection<T>? lst, bool entered, Func<T, string?> getName)
    {
        if (lst is null) return $"{txt} is NULL";
        if (lst.Count == 0) return $"NO {txt}";
        if (lst.Count > 1 || entered) return $"{txt} [{lst.Count}]";

        return getName(lst.GetElementAt(0)) is { } name ? $"{txt}: {name}" : $"{txt} one Null Element";
    }
}
