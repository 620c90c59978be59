/*
 * Ties the release of an asset to IDisposable and lets routines wait for handles. Add and AddTo
 * wrap a valid handle and put it in a collector, whose disposal releases the asset. The WaitDone
 * overloads for wrappers and typed handles all end in the one for AssetHandle.
 */
using System.Collections;

namespace Game.App.Assets;

/// <summary>Disposable asset handles, and extensions to collect handles and to wait for them.</summary>
public static class AddressableUtils
{
    public static bool AddressableResourceExists<T>(string? key, bool logIfNotExist = false)
    {
        var exists = AddressableService.AddressableResourceExists<T>(key);
        if (!exists && logIfNotExist) Log.Error($"Addressable Resource {key} doesn't exist");
        return exists;
    }

    /// <summary>Releases the asset when the collection is disposed.</summary>
    public static void Add(this CompositeDisposable? collector, AssetHandle handle)
    {
        // Without a collector no wrapper is made, and the duty to release stays with the caller.
        if (handle.IsValid) collector?.Add(new AsyncOperationHandleDisposable(handle));
    }

    public static void AddTo(this AssetHandle handle, CompositeDisposable? collector) => Add(collector, handle);

    public static void AddTo<T>(this AssetHandle<T> handle, CompositeDisposable? collector) => Add(collector, handle);

    public static IEnumerator WaitDone(this AssetHandle handle)
    {
        // An invalid handle ends the routine at once, so the waiting caller continues and must
        // check IsValid itself.
        if (handle.IsValid) yield return handle;
    }

    /// <summary>
    /// The cast selects the untyped overload; without it, this method would call itself without
    /// end.
    /// </summary>
    public static IEnumerator WaitDone<T>(this AssetHandle<T> handle) => WaitDone((AssetHandle)handle);

    public static IEnumerator WaitDone(this AsyncOperationHandleDisposable wrapper) => wrapper.Handle.WaitDone();

    public static IEnumerator WaitDone<T>(this AsyncOperationHandleDisposable<T> wrapper) => wrapper.Handle.WaitDone();

    /// <summary>Releases the asset when disposed. Dispose it only once.</summary>
    public sealed class AsyncOperationHandleDisposable<T>(AssetHandle<T> handle) : IDisposable
    {
        public AssetHandle<T> Handle => handle;
        public T? Result => handle.Result;
        public Task<T?> Task => handle.Task;
        public bool IsDone => handle.IsDone;
        public bool IsValid => handle.IsValid;
        public string DebugName => handle.DebugName;

        public void Dispose()
        {
            // AddressableService returns an invalid handle for a missing asset, so check IsValid
            // before disposing; the untyped wrapper ignores such a handle without an error.
            if (IsValid) handle.Release();
            else Log.Error("Releasing invalid handle");
        }
    }

    /// <summary>Releases an asset of any type when disposed. Dispose it only once.</summary>
    public sealed class AsyncOperationHandleDisposable(AssetHandle handle) : IDisposable
    {
        public object? Result => handle.Result;
        public Task<object?> Task => handle.Task;
        public bool IsDone => handle.IsDone;
        public bool IsValid => handle.IsValid;

        internal AssetHandle Handle => handle;

        public void Dispose()
        {
            if (IsValid) handle.Release();
        }
    }
}
