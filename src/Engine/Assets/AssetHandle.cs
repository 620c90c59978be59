namespace Engine.Assets;

/// <summary>A counted reference to an asset. The default handle is empty. Result and Task throw for an empty or released handle.</summary>
public readonly struct AssetHandle : IWaitable
{
    private readonly AssetLoad? _load;

    internal AssetHandle(AssetLoad? load) => _load = load;

    public bool IsValid => _load is { ReferenceCount: > 0 };

    /// <summary>Also true for a handle that is not valid, as there is nothing to wait for.</summary>
    public bool IsDone => _load is not { ReferenceCount: > 0, IsDone: false };

    public bool Succeeded => _load is { ReferenceCount: > 0, Asset: not null };

    public string DebugName => IsValid ? Load.Key : "InvalidHandle";

    /// <summary>Null while loading and after a failure.</summary>
    public object? Result => Load.Asset;

    public Task<object?> Task => Load.UntypedTask;

    internal AssetLoad Load => IsValid ? _load! : throw new InvalidOperationException("This asset handle is empty or has been released.");

    public void Release() => Load.Release();
}

/// <summary>An <see cref="AssetHandle"/> with the type of its asset.</summary>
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

    /// <summary>Calls back when loading has ended, whether it succeeded or failed.</summary>
    public void OnCompleted(Action<AssetHandle<T>> callback)
    {
        var self = this;
        _untyped.Load.AddListener(() => callback(self));
    }

    public void Release() => _untyped.Release();
}
