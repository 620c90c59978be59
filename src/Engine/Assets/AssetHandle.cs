namespace Engine.Assets;

/// <summary>A hold on a load. The default handle is empty; an empty or released one throws when asked for its asset or task.</summary>
public readonly struct AssetHandle : IWaitable
{
    private readonly AssetLoad? _load;

    internal AssetHandle(AssetLoad? load) => _load = load;

    public bool IsValid => _load is { Holds: > 0 };

    /// <summary>Also true of a handle that is not valid: there is nothing to wait for.</summary>
    public bool IsDone => _load is not { Holds: > 0, IsDone: false };

    public bool Succeeded => _load is { Holds: > 0, Asset: not null };

    public string DebugName => IsValid ? Load.Key : "InvalidHandle";

    /// <summary>Null until the load has ended, and when it has failed.</summary>
    public object? Result => Load.Asset;

    public Task<object?> Task => Load.UntypedTask;

    internal AssetLoad Load => IsValid ? _load! : throw new InvalidOperationException("This asset handle is empty or has been released.");

    public void Release() => Load.Release();
}

/// <summary>An <see cref="AssetHandle"/> that knows the type of its asset.</summary>
public readonly struct AssetHandle<T> : IWaitable
{
    private readonly AssetHandle _untyped;

    internal AssetHandle(AssetLoad<T> load) => _untyped = new AssetHandle(load);

    public bool IsValid => _untyped.IsValid;

    public bool IsDone => _untyped.IsDone;

    public bool Succeeded => _untyped.Succeeded;

    public string DebugName => _untyped.DebugName;

    public T? Result => _untyped.Result is T asset ? asset : default;

    public Task<T?> Task => ((AssetLoad<T>)_untyped.Load).Task;

    public static implicit operator AssetHandle(AssetHandle<T> handle) => handle._untyped;

    /// <summary>Calls back once the load has ended, whether it succeeded or failed.</summary>
    public void OnCompleted(Action<AssetHandle<T>> callback)
    {
        var self = this;
        _untyped.Load.Listen(() => callback(self));
    }

    public void Release() => _untyped.Release();
}
