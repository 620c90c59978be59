namespace Game.App.Assets;

/// <summary>Loads assets of one type at their first request, and keeps them by a key of the caller.</summary>
public interface ILoadingResourceRepository<TKey, TValue>
{
    /// <summary>Null when the asset cannot be loaded. The next request then tries again.</summary>
    Task<TValue?> LoadPrefab(TKey key);

    void UnloadPrefab(TKey key);

    /// <summary>Whether the asset is loaded.</summary>
    bool HasPrefab(TKey key);

    /// <summary>Sets the path from which the asset of a key is loaded.</summary>
    void AddPath(TKey key, string path);
}

/// <summary>Never unloads what it has loaded.</summary>
public sealed class LoadingResourceRepository<TKey, TValue> : ILoadingResourceRepository<TKey, TValue>
    where TKey : notnull where TValue : class
{
    private readonly Dictionary<TKey, TValue> _prefabCache = [];
    private readonly Dictionary<TKey, string> _prefabPathDictionary = [];

    public void AddPath(TKey key, string path) => _prefabPathDictionary[key] = path;

    public bool HasPrefab(TKey key) => _prefabCache.ContainsKey(key);

    public async Task<TValue?> LoadPrefab(TKey key)
    {
        if (_prefabCache.TryGetValue(key, out var known)) return known;

        var load = AssetLoader.Load<TValue>(_prefabPathDictionary[key]);
        var asset = await load.Task;
        if (asset is null) load.Release();
        else _prefabCache.TryAdd(key, asset);
        return asset;
    }

    public void UnloadPrefab(TKey key) => Log.Info($"UnloadPrefab {key}");
}
