namespace Game.App.Assets;

/// <summary>Loads assets by key. An asset stays loaded until the returned handle is disposed.</summary>
public interface IAddressableService : IService
{
    AddressableUtils.AsyncOperationHandleDisposable<T> LoadAsync<T>(string address, Action<AssetHandle<T>>? onComplete = null);

    void Release<T>(AddressableUtils.AsyncOperationHandleDisposable<T> operationHandle);

    void Release(AssetHandle operationHandle);

    /// <summary>For a key that may be missing: returns an invalid handle without logging an error.</summary>
    AddressableUtils.AsyncOperationHandleDisposable<T> TryLoadAsync<T>(string? address, Action<AssetHandle<T>>? onComplete = null);
}
