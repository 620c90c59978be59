namespace Game.App.Assets;

/// <summary>Starts loads of assets by key. Whoever receives a wrapper holds the asset until the wrapper is disposed.</summary>
public interface IAddressableService : IService
{
    AddressableUtils.AsyncOperationHandleDisposable<T> LoadAsync<T>(string address, Action<AssetHandle<T>>? onComplete = null);

    void Release<T>(AddressableUtils.AsyncOperationHandleDisposable<T> operationHandle);

    void Release(AssetHandle operationHandle);

    /// <summary>For a key that may be missing: silently gives a wrapper that is not valid.</summary>
    AddressableUtils.AsyncOperationHandleDisposable<T> TryLoadAsync<T>(string? address, Action<AssetHandle<T>>? onComplete = null);
}
