/*
 * Takes, moves and adds list elements, and lengthens lists on demand. Methods that remove a single
 * element and return it share Take, which throws on an index outside the list. ForceSet pads with
 * default values, whereas ForceSetCount pads with new objects, and the two methods that read or
 * create an element build on them.
 */
namespace Tarnwick.Utils;

public static partial class TwSharp
{
    public static T? TryTake<T>(this IList<T>? list, int index, T? defaultValue = default) =>
        list is null || list.Count == 0 || index >= list.Count ? defaultValue : Take(list, index);

    /// <summary>
    /// An empty list gives the index -1, but TryTake checks the count first and returns the
    /// default.
    /// </summary>
    public static T? TryTakeLast<T>(this IList<T> list) => list.TryTake(list.Count - 1);

    public static T RemoveLast<T>(this IList<T> list) => Take(list, list.Count - 1);

    /// <summary>Removes up to <paramref name="count"/> elements from the end and returns them in their order.</summary>
    public static List<T> RemoveLast<T>(this List<T> list, int count)
    {
        // Asking for 5 of 3 elements takes all 3.
        count = Math.Min(count, list.Count);
        // The range makes a new list, so the removal below does not affect the result.
        var removed = list[^count..];
        list.RemoveRange(list.Count - count, count);
        return removed;
    }

    public static T MoveFirstToLast<T>(this IList<T> list)
    {
        var first = Take(list, 0);
        list.Add(first);
        return first;
    }

    /// <summary>Drops elements from the front until the list is short enough.</summary>
    public static void SetMaximumLength<T>(this List<T> list, int length) => list.RemoveRange(0, Math.Max(list.Count - length, 0));

    public static bool AddIfNew<T>(this ICollection<T> list, T val)
    {
        if (list.Contains(val)) return false;

        list.Add(val);
        return true;
    }

    /// <summary>Adds or removes the value; true when the list changed.</summary>
    public static bool SetContains<T>(this ICollection<T> list, T value, bool targetState) =>
        targetState ? list.AddIfNew(value) : list.Remove(value);

    public static T GetOrCreate<T>(this List<T> list, int index) where T : new()
    {
        // Index 4 in a list of 2 creates objects at 2, 3 and 4.
        if (index >= list.Count) list.ForceSetCount(index + 1);
        return list[index];
    }

    public static T GetOrSet<T>(this List<T> list, int index, T defaultValue)
    {
        // Index 3 in a list of 1 leaves type defaults at 1 and 2. These count as present, so a
        // later call for index 1 returns that default and not its own defaultValue.
        if (index >= list.Count) list.ForceSet(index, defaultValue);
        return list[index];
    }

    /// <summary>Stores the value, padding the list with default elements when it is too short.</summary>
    public static void ForceSet<T>(this List<T>? list, int index, T val)
    {
        if (list is null || index < 0) return;

        while (list.Count <= index) list.Add(default!);
        list[index] = val;
    }

    public static void ForceSetCount<T>(this List<T> list, int count) where T : new()
    {
        while (list.Count < count) list.Add(new T());
        // Cuts the surplus, so 5 elements become 3 for a count of 3; after padding there is
        // nothing to cut.
        list.RemoveRange(count, list.Count - count);
    }

    public static void Move<T>(this IList<T> list, int oldIndex, int newIndex)
    {
        // The new index applies after the removal: moving A in A, B, C from 0 to 2 gives B, C, A.
        if (oldIndex != newIndex) list.Insert(newIndex, Take(list, oldIndex));
    }

    public static void Swap<T>(this IList<T> list, int indexOfFirst) => list.Swap(indexOfFirst, indexOfFirst + 1);

    public static void Swap<T>(this IList<T> list, int indexA, int indexB) => (list[indexA], list[indexB]) = (list[indexB], list[indexA]);

    private static T Take<T>(IList<T> list, int index)
    {
        var taken = list[index];
        list.RemoveAt(index);
        return taken;
    }
}
