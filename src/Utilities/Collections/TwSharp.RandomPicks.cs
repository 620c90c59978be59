/*
 * Picks random elements evenly, without an immediate repeat, or by weight. An empty or null
 * collection gives the type's default, and the pick by weight also logs an error.
 */
namespace Tarnwick.Utils;

public static partial class TwSharp
{
    public static T? GetRandom<T>(this IReadOnlyList<T>? list) => list.IsNullOrEmpty() ? default : list[RandomIndex(list.Count)];

    /// <summary>A random element, never at the index <paramref name="previous"/> unless it is the only one.</summary>
    public static T? GetRandom<T>(this IReadOnlyList<T>? list, ref int previous)
    {
        // With fewer than two elements there is no choice, and previous stays unchanged.
        if (list is not { Count: > 1 }) return list.TryGet(0);

        var index = RandomIndex(list.Count);
        // A repeated index moves on by one and wraps at the end: with 3 elements and previous 2, a
        // roll of 2 gives 0.
        previous = index == previous ? (index + 1) % list.Count : index;
        return list[previous];
    }

    public static TValue? GetRandom<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue>? dic) =>
        dic.IsNullOrEmpty() ? default : dic.Values.ElementAt(RandomIndex(dic.Count));

    public static T? GetRandomByWeight<T>(this IReadOnlyList<T>? sequence, Func<T, float> weightSelector)
    {
        if (sequence.IsNullOrEmpty())
        {
            var name = typeof(T).Name;
            var state = sequence is null ? "NULL" : "Empty";
            TwLog.ChillLogger.LogErrorOnce($"{nameof(GetRandomByWeight)}: List<{name}> is {state}", $"{name} grnd");
            return default;
        }

        if (sequence.Count == 1) return sequence[0];

        // Weights 1 and 3 give a roll from 0 to 4; up to 1 picks the first element, anything above
        // the second.
        var roll = Rng.Range(0f, sequence.Sum(weightSelector));
        var runningSum = 0f;
        foreach (var element in sequence)
        {
            runningSum += weightSelector(element);
            if (runningSum >= roll) return element;
        }

        // Rounding can leave the running sum just below the roll, so the loop may end without a
        // pick.
        return sequence[0];
    }

    private static int RandomIndex(int count) => count == 1 ? 0 : Rng.Range(0, count);
}
