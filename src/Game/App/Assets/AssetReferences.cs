namespace Game.App.Assets;

/// <summary>Refers to an asset by key or directly. An asset with a key is loaded once, at the first request.</summary>
public abstract partial class AddressableBase<TAsset> where TAsset : class
{
    private AssetHandle<TAsset> _handle;

    /// <summary>Used instead of <see cref="Reference"/> while it is set and not destroyed.</summary>
    public TAsset? DirectReference { get; set; }

    /// <summary>The asset's key.</summary>
    public string? Reference { get; init; }

    private bool HasDirectReference => DirectReference is not (null or IDestroyable { IsDestroyed: true });

    private TAsset? Result
    {
        get
        {
            if (HasDirectReference) return DirectReference;
            return _handle.IsValid ? _handle.Result : null;
        }
    }

    public void Release()
    {
        if (_handle.IsValid) _handle.Release();
        _handle = default;
    }

    protected async Task GetAsync_Internal<T>(Action<T?>? onComplete) where T : class, TAsset
    {
        if (!HasDirectReference && Reference is not null)
        {
            if (!_handle.IsValid) _handle = AssetLoader.Load<TAsset>(Reference);
            await _handle.Task;
        }
        onComplete?.Invoke((T?)Result);
    }
}

/// <summary>A reference to an asset of any type; the caller names the expected type.</summary>
public class AddressableReff : AddressableBase<object>
{
    public Task GetAsync<T>(Action<T?>? onComplete = null) where T : class => GetAsync_Internal(onComplete);
}

/// <summary>One entry of <see cref="EnumeratedAssetReferences{TKey, TAsset}"/>.</summary>
public sealed class EnumeratedReference : AddressableReff;

/// <summary>A reference to an asset of one type.</summary>
public abstract class InspectableAddressableGeneric<T> : AddressableBase<T> where T : class
{
    public Task GetAsync(Action<T?>? onComplete = null) => GetAsync_Internal(onComplete);
}

/// <summary>A reference to a picture.</summary>
public sealed class Addressable_Sprite : InspectableAddressableGeneric<Sprite>;

/// <summary>A reference to an object tree.</summary>
public sealed class Addressable_GameObject : InspectableAddressableGeneric<GameObject>;

/// <summary>A reference to a sound.</summary>
public sealed class Addressable_AudioClip : InspectableAddressableGeneric<AudioClip>;

/// <summary>A reference to a texture.</summary>
public sealed class Addressable_Texture2D : InspectableAddressableGeneric<Texture>;
