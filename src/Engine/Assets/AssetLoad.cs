namespace Engine.Assets;

/// <summary>What the handles of one load share.</summary>
internal abstract class AssetLoad(string key, Action unload)
{
    public string Key => key;

    public int Holds { get; protected set; }

    public bool IsDone { get; protected set; }

    public object? Asset { get; protected set; }

    public abstract Task<object?> UntypedTask { get; }

    protected Action? Listeners { get; set; }

    public void Release()
    {
        if (--Holds == 0) unload();
    }

    /// <summary>A listener that comes after the end is called in the next frame, never inside this call.</summary>
    public void Listen(Action listener)
    {
        if (IsDone) World.Current.Post(() => Tell(listener));
        else Listeners += listener;
    }

    // Whoever has let go of a load no longer wants to hear of it.
    protected void Tell(Action listener)
    {
        if (Holds > 0) Log.Guard(listener, $"a listener of the load of '{key}'");
    }
}

internal sealed class AssetLoad<T>(string key, Action unload) : AssetLoad(key, unload)
{
    private readonly TaskCompletionSource<T?> _source = new();

    public Task<T?> Task => _source.Task;

    public override Task<object?> UntypedTask => field ??= Untyped();

    public AssetHandle<T> Hold()
    {
        Holds++;
        return new AssetHandle<T>(this);
    }

    public void End(T? asset)
    {
        (Asset, IsDone) = (asset, true);
        foreach (var listener in Delegate.EnumerateInvocationList(Listeners)) Tell(listener);
        Listeners = null;
        _source.SetResult(asset);
    }

    private async Task<object?> Untyped() => await Task;
}
