/*
 * Starts loading on the first request for a type and creates the window under the given root once
 * the handle is done. Until then the caller has to ask again, as each call only checks the handle.
 */
namespace Game.Ui.Sources;

/// <summary>Windows whose template the asset loader supplies. Its key is the name of the window's type.</summary>
internal sealed partial class ViewsProviderAddressable : TypedViewProviderBase
{
    private readonly Dictionary<ViewType, AssetHandle<WindowTemplate>> _handles = [];
    private readonly Dictionary<ViewType, TypedView> _created = [];

    public override bool Contains(ViewType type) => AssetLoader.Exists<WindowTemplate>(type.ToString());

    public override ViewProviderStateInternal GetOrStartLoading(
        ViewType type, GameObject root, out TypedView? view, out bool cachingRequested)
    {
        view = null;
        cachingRequested = false;
        if (!_handles.TryGetValue(type, out var handle))
        {
            handle = AssetLoader.Load<WindowTemplate>(type.ToString());
            _handles.Add(type, handle);
        }

        if (!handle.IsDone) return ViewProviderStateInternal.Loading;

        // A failed handle stays in _handles, so that loading is not tried again.
        if (handle.Result is not { } template) return ViewProviderStateInternal.NotFound;
        // A window destroyed elsewhere is created again from the template that the handle still
        // holds, without another load.
        if (!_created.TryGetValue(type, out view) || view.IsDestroyed)
        {
            view = template.Instantiate(root);
            _created[type] = view;
        }

        // If true, the caller moves the type to the cached source, whose Remove only hides the
        // window, so the handle here stays loaded.
        cachingRequested = template.CacheMe;
        return ViewProviderStateInternal.Loaded;
    }

    /// <summary>
    /// While loading, there is a handle but no window yet, so the two are removed independently.
    /// </summary>
    public override void Remove(ViewType type)
    {
        if (_created.Remove(type, out var view)) Close(view, destroy: true);
        if (_handles.Remove(type, out var handle)) handle.Release();
    }
}
