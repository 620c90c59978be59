namespace Game.App.Helpers;

public static partial class Extensions
{
    /// <summary>Adds the pairs whose keys are new; existing keys keep their values.</summary>
    public static Dictionary<TKey, TValue> AddAllFrom<TKey, TValue>(
        this Dictionary<TKey, TValue> destination, Dictionary<TKey, TValue>? source) where TKey : notnull
    {
        foreach (var (key, value) in source ?? [])
        {
            if (!destination.TryAdd(key, value)) Log.Info($"Destination dictionary already contain key: {key}");
        }
        return destination;
    }

    public static void CopyFrom<TKey, TValue>(this Dictionary<TKey, TValue> destination, Dictionary<TKey, TValue>? source)
        where TKey : notnull
    {
        destination.Clear();
        destination.AddAllFrom(source);
    }

    public static string AsString<T>(this T[]? items) => string.Join(",", items ?? []);

    public static string AsString<TKey, TValue>(
        this Dictionary<TKey, TValue> pairs, Func<TKey, string> keyText, Func<TValue, string> valueText) where TKey : notnull =>
        string.Concat(pairs.Select(pair => $"{keyText(pair.Key)} => {valueText(pair.Value)}\n"));
}

/// <summary>Reads arrays without exceptions.</summary>
public static class ArrayExtensions
{
    public static T? SaveGet<T>(this T[] items, int index) => index < items.Length ? items[index] : default;
}
