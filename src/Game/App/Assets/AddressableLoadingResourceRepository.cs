/*
 * Caches loaded assets by key and keeps the handles that hold them. Both LoadPrefab methods answer
 * from the cache first; otherwise they start a load, wait for it and pass the handle to Keep,
 * which fills the cache and collects the handle under the key. UnloadPrefab disposes those handles
 * and forgets the asset, so the next request loads it again.
 */
using System.Collections;
using static Game.App.Assets.AddressableUtils;

namespace Game.App.Assets;

/// <summary>Loads through the asset service, and releases an asset when it is unloaded.</summary>
public sealed class AddressableLoadingResourceRepository<TKey, TValue>(IAddressableService assets)
    : ILoadingResourceRepository<TKey, TValue>
    where TKey : notnull where TValue : class
{
    private readonly Dictionary<TKey, TValue> _prefabCache = [];
    private readonly Dictionary<TKey, string> _prefabPathDictionary = [];
    private readonly Dictionary<TKey, List<AsyncOperationHandleDisposable<TValue>>> _collectedOperations = [];

    public void AddPath(TKey key, string path) => _prefabPathDictionary[key] = path;

    public bool HasPrefab(TKey key) => _prefabCache.ContainsKey(key);

    /// <summary>A key without a path is loaded from the name of the asset's type.</summary>
    public async Task<TValue?> LoadPrefab(TKey key)
    {
        if (_prefabCache.TryGetValue(key, out var known)) return known;
        try
        {
            var load = assets.LoadAsync<TValue>(AddressOf(key));
            await load.Task;
            return Keep(key, load);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
            return null;
        }
    }

    /// <summary>Loads the prefab in a routine. The key needs a path.</summary>
    public IEnumerator LoadPrefab(TKey key, Action<TValue?> onComplete)
    {
        // A known asset reaches onComplete without a wait; an invalid load leaves asset null, and
        // onComplete still runs.
        if (!_prefabCache.TryGetValue(key, out var asset))
        {
            var load = assets.LoadAsync<TValue>(_prefabPathDictionary[key]);
            yield return load.WaitDone();
            if (load.IsValid) asset = Keep(key, load);
        }
        onComplete(asset);
    }

    /// <summary>Has the load released together with the key's others.</summary>
    public void CollectOperation(TKey key, AsyncOperationHandleDisposable<TValue> load)
    {
        if (!_collectedOperations.TryGetValue(key, out var loads)) _collectedOperations[key] = loads = [];
        loads.Add(load);
    }

    public void Release(TKey key)
    {
        // Taking the list out first means a second call finds nothing to dispose; invalid handles
        // are skipped because their Dispose logs an error.
        if (!_collectedOperations.Remove(key, out var loads)) return;
        foreach (var load in loads.Where(load => load.IsValid)) load.Dispose();
    }

    public void UnloadPrefab(TKey key)
    {
        Release(key);
        _prefabCache.Remove(key);
    }

    private string AddressOf(TKey key)
    {
        if (_prefabPathDictionary.TryGetValue(key, out var path)) return path;

        var name = typeof(TValue).Name;
        Log.Warning($"Path for {key} is not assigned. Using: {name}");
        return name;
    }

    private TValue? Keep(TKey key, AsyncOperationHandleDisposable<TValue> load)
    {
        var asset = load.Result;
        // Nothing is cached for a null result, so the handle is released here and the next request
        // tries again.
        if (asset is null)
        {
            load.Dispose();
            return null;
        }

        // When two loads of one key overlap, the first asset stays cached, but both handles are
        // collected so that Release disposes both.
        _prefabCache.TryAdd(key, asset);
        CollectOperation(key, load);
        return asset;
    }
}
