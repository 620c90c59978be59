namespace Game.App.Helpers;

/// <summary>The weighted random choice that rewards, goals and offers use.</summary>
public static class IEnumerableExtensions
{
    /// <summary>Returns default for an empty sequence, and the first element when all weights are 0.</summary>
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
        // Rounding errors can leave the running sum slightly below the total.
        return items.FindLast(item => weightSelector(item) > 0);
    }
}
