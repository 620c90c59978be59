namespace Engine.Assets;

/// <summary>The state that all handles of one asset share.</summary>
internal abstract class AssetLoad(string key, Action unload)
{
    public string Key => key;

    public int ReferenceCount { get; protected set; }

    public bool IsDone { get; protected set; }

    public object? Asset { get; protected set; }

    public abstract Task<object?> UntypedTask { get; }

    protected Action? Listeners { get; set; }

    public void Release()
    {
        ReferenceCount--;
        if (ReferenceCount == 0) unload();
    }

    /// <summary>
    /// Calls the listener when loading has ended. If it already has, calls it in the next frame, never inside this method.
    /// </summary>
    public void AddListener(Action listener)
    {
        if (IsDone) World.Current.Post(() => Notify(listener));
        else Listeners += listener;
    }

    // When all handles have been released, nobody needs the result any more.
    protected void Notify(Action listener)
    {
        if (ReferenceCount > 0) Log.Guard(listener, $"a listener for the asset '{key}'");
    }
}

internal sealed class AssetLoad<T>(string key, Action unload) : AssetLoad(key, unload)
{
    private readonly TaskCompletionSource<T?> _source = new();

    public Task<T?> Task => _source.Task;

    public override Task<object?> UntypedTask => field ??= AwaitUntyped();

    public AssetHandle<T> AddReference()
    {
        ReferenceCount++;
        return new AssetHandle<T>(this);
    }

    public void End(T? asset)
    {
        Asset = asset;
        IsDone = true;
        foreach (var listener in Delegate.EnumerateInvocationList(Listeners)) Notify(listener);
        Listeners = null;
        _source.SetResult(asset);
    }

    private async Task<object?> AwaitUntyped() => await Task;
}
