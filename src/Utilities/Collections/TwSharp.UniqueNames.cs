namespace Tarnwick.Utils;

public static partial class TwSharp
{
    public static List<T> SelectByNames<T>(this IEnumerable<T> collection, IReadOnlyList<string> names) where T : IGotName =>
        [.. from element in collection from name in names where name is not null && name == element.NameForInspector select element];

    /// <summary>Raises the element's index until it is higher than all others.</summary>
    public static void AssignUniqueIndex<T>(this IEnumerable<T> list, T el)
    {
        if (el is not IGotIndex indexed) return;

        foreach (var other in OthersThan(list, el).OfType<IGotIndex>())
            indexed.IndexForInspector = Math.Max(indexed.IndexForInspector, other.IndexForInspector + 1);
    }

    /// <summary>Numbers the element's name (name, name1, name2, ...) until no other element has it.</summary>
    public static void AssignUniqueNameIn<T>(this T el, IEnumerable<T> list)
    {
        if (el is not IGotName named) return;

        var taken = OthersThan(list, el).OfType<IGotName>().Select(other => other.NameForInspector ?? "").ToHashSet();
        var candidate = named.NameForInspector;
        for (var counter = 1; taken.Contains(candidate); counter++) candidate = named.NameForInspector + counter;
        named.NameForInspector = candidate;
    }

    public static T AddWithUniqueNameAndIndex<T>(this List<T> list) where T : new() =>
        list.AddWithUniqueNameAndIndex("New " + typeof(T).ToDuvoStringType());

    public static T AddWithUniqueNameAndIndex<T>(this List<T> list, string name) where T : new() =>
        list.AddWithUniqueNameAndIndex(new T(), name);

    /// <summary>
    /// Appends the element; it keeps its own name when that is free, otherwise it is named after <paramref name="name"/>.
    /// </summary>
    public static T AddWithUniqueNameAndIndex<T>(this List<T> list, T e, string name)
    {
        list.AssignUniqueIndex(e);
        if (e is IGotName named && !HasFreeName(named, list))
        {
            named.NameForInspector = name;
            e.AssignUniqueNameIn(list);
        }

        list.Add(e);
        return e;
    }

    private static bool HasFreeName<T>(IGotName named, List<T> list) =>
        !named.NameForInspector.IsNullOrEmpty() && list.OfType<IGotName>().All(other => other.NameForInspector != named.NameForInspector);

    private static IEnumerable<T> OthersThan<T>(IEnumerable<T> list, T element) => list.Where(other => !Equals(other, element));
}
