/*
 * Counts the users of each path and lets them share one handle. Load adds a user; Release removes
 * one and disposes the handle when none is left. Each Load therefore needs one Release with the
 * same path.
 */
namespace Game.App.Assets;

/// <summary>Shares loaded assets between several users.</summary>
public interface IPool<T>
{
    Task Initialization();

    Task<T?> Load(string path);

    void Release(string? path);
}

/// <summary>Loads an asset for its first user and releases it after its last.</summary>
public sealed class AddressablePool<T>(IAddressableService assets) : IPool<T>
{
    private readonly Dictionary<string, AddressableUtils.AsyncOperationHandleDisposable<T>> _cached = [];
    private readonly Dictionary<string, int> _cachedCount = [];

    public Task Initialization() => Task.CompletedTask;

    public async Task<T?> Load(string path)
    {
        _cachedCount[path] = _cachedCount.GetValueOrDefault(path) + 1;
        if (!_cached.TryGetValue(path, out var load))
        {
            load = assets.LoadAsync<T>(path);
            // Stored before the await, so a second caller during the load shares this handle
            // instead of starting another.
            _cached[path] = load;
        }

        return await load.Task;
    }

    public void Release(string? path)
    {
        if (string.IsNullOrEmpty(path)) return;

        var usersLeft = _cachedCount.GetValueOrDefault(path) - 1;
        _cachedCount[path] = usersLeft;
        // After two loads the first release leaves 1 user, and the handle stays.
        if (usersLeft > 0) return;

        if (_cached.Remove(path, out var load)) load.Dispose();
        else Log.Error($"Token {path} not cached");
    }
}
