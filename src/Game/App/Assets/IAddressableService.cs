namespace Game.App.Assets;

/// <summary>Loads assets by key. An asset stays loaded until the returned handle is disposed.</summary>
public interface IAddressableService : IService
{
    AddressableUtils.AsyncOperationHandleDisposable<T> LoadAsync<T>(string address, Action<AssetHandle<T>>? onComplete = null);

    void Release<T>(AddressableUtils.AsyncOperationHandleDisposable<T> operationHandle);

    void Release(AssetHandle operationHandle);

    /// <summary>For a key that may be missing: returns an invalid handle without logging an error.</summary>
    AddressableUtils.AsyncOperationHandleDisposable<T> TryLoadAsync<T>(string? address, Action<AssetHandle<T>>? onComplete = null);

    /// <summary>Starts to download the drawings that are missing on this machine. The shipped game has no server for them.</summary>
    void SynchronizationWithRemote();

    /// <summary>The drawings that are downloaded now, or were last.</summary>
    AddressableDownloadLabelData GetCurrentDownloading();
}
