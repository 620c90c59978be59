using System.Diagnostics.CodeAnalysis;

namespace Game.App.Assets;

/// <summary>Keeps objects by key.</summary>
public sealed class ObjectCache<TKey, TValue> where TKey : notnull where TValue : class
{
    private readonly Dictionary<TKey, TValue> _cache = [];

    /// <summary>A new list of all objects.</summary>
    public List<TValue> Items => [.. _cache.Values];

    public void Add(TKey key, TValue value) => _cache[key] = value;

    public bool TryGetValue(TKey key, [NotNullWhen(true)] out TValue? value) => _cache.TryGetValue(key, out value);

    public bool Contains(TKey key) => _cache.ContainsKey(key);

    /// <summary>Null for an unknown key.</summary>
    public TValue? GetObject(TKey key) => _cache.GetValueOrDefault(key);

    public void Clear() => _cache.Clear();
}
