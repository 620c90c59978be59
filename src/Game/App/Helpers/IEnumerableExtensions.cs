namespace Game.App.Helpers;

/// <summary>The weighted random choice behind rewards, goals and offers.</summary>
public static class IEnumerableExtensions
{
    /// <summary>The default of <typeparamref name="T"/> for an empty sequence; the first element when no element has a weight.</summary>
    public static T? RandomElementByWeight<T>(this IEnumerable<T> sequence, Func<T, float> weightSelector) =>
        sequence.ElementByWeight(weightSelector, Rng.Value);

    internal static T? ElementByWeight<T>(this IEnumerable<T> sequence, Func<T, float> weightSelector, float draw)
    {
        var items = sequence.ToList();
        var threshold = (float)items.Sum(item => (double)weightSelector(item)) * draw;
        float sum = 0;
        foreach (var item in items)
        {
            sum += weightSelector(item);
            if (sum >= threshold) return item;
        }
        // Rounding can leave the running sum just short of the total.
        return items.FindLast(item => weightSelector(item) > 0);
    }
}
