/*
 * Wraps the handles of AssetLoader so that callers can dispose them. LoadAsync logs a failure to
 * start, while TryLoadAsync checks for the asset first and stays silent; both then return an
 * invalid handle from Empty. Remote drawings are left to the RemoteDownloader, which is created
 * together with the service, but creating it starts no download.
 */
using static Game.App.Assets.AddressableUtils;

namespace Game.App.Assets;

/// <inheritdoc cref="IAddressableService"/>
public sealed class AddressableService : IAddressableService
{
    public AddressableRemoteDownloader RemoteDownloader { get; } = Setup();

    public static bool AddressableResourceExists<T>(string? key) => AssetLoader.Exists<T>(key);

    public AsyncOperationHandleDisposable<T> LoadAsync<T>(string address, Action<AssetHandle<T>>? onComplete = null)
    {
        try
        {
            return Start(address, onComplete);
        }
        catch (Exception exception)
        {
            Log.Error("Couldn't load " + address);
            Log.Exception(exception);
            return Empty(onComplete);
        }
    }

    public AsyncOperationHandleDisposable<T> TryLoadAsync<T>(string? address, Action<AssetHandle<T>>? onComplete = null)
    {
        try
        {
            if (AddressableResourceExists<T>(address)) return Start(address!, onComplete);
        }
        catch (Exception)
        {
            // Treated like a missing asset, which is no error in this method.
        }
        return Empty(onComplete);
    }

    public void Release<T>(AsyncOperationHandleDisposable<T> operationHandle) => Release(operationHandle.Handle);

    /// <summary>
    /// An invalid handle is only logged here, without the error that disposing its typed wrapper
    /// reports.
    /// </summary>
    public void Release(AssetHandle operationHandle)
    {
        Log.Info("AddressableService Release " + operationHandle.DebugName);
        if (operationHandle.IsValid) operationHandle.Release();
    }

    public void SynchronizationWithRemote() => RemoteDownloader.Synchronization();

    public AddressableDownloadLabelData GetCurrentDownloading() => RemoteDownloader.GetCurrentDownloading();

    private static AddressableRemoteDownloader Setup()
    {
        Log.Info("AddressableService Initialize");
        return new AddressableRemoteDownloader();
    }

    private static AsyncOperationHandleDisposable<T> Start<T>(string address, Action<AssetHandle<T>>? onComplete)
    {
        var handle = AssetLoader.Load<T>(address);
        // Attached after Load has returned, so when Load throws, the callback runs just once, from
        // Empty.
        if (onComplete is not null) handle.OnCompleted(onComplete);
        return new(handle);
    }

    /// <summary>
    /// Runs the callback at once with an invalid handle, so a caller that waits for it is not left
    /// hanging; check IsValid before using the result.
    /// </summary>
    private static AsyncOperationHandleDisposable<T> Empty<T>(Action<AssetHandle<T>>? onComplete)
    {
        onComplete?.Invoke(default);
        return new(default);
    }
}
