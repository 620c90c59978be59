namespace Game.Ui.Sources;

/// <summary>Windows whose template comes from the asset loader, under the name of their type.</summary>
internal sealed class ViewsProviderAddressable : TypedViewProviderBase
{
    private readonly Dictionary<ViewType, AssetHandle<WindowTemplate>> _handles = [];
    private readonly Dictionary<ViewType, TypedView> _created = [];

    public override bool Contains(ViewType type) => AssetLoader.Exists<WindowTemplate>(type.ToString());

    public override ViewProviderStateInternal GetOrStartLoading(
        ViewType type, GameObject root, out TypedView? view, out bool cachingRequested)
    {
        (view, cachingRequested) = (null, false);
        if (!_handles.TryGetValue(type, out var handle)) handle = _handles[type] = AssetLoader.Load<WindowTemplate>(type.ToString());
        if (!handle.IsDone) return ViewProviderStateInternal.Loading;

        // A failed handle is kept, so the load is not tried again.
        if (handle.Result is not { } template) return ViewProviderStateInternal.NotFound;
        if (!_created.TryGetValue(type, out view) || view.IsDestroyed) view = _created[type] = template.Instantiate(root);
        cachingRequested = template.CacheMe;
        return ViewProviderStateInternal.Loaded;
    }

    public override void Remove(ViewType type)
    {
        if (_created.Remove(type, out var view)) Close(view, destroy: true);
        if (_handles.Remove(type, out var handle)) handle.Release();
    }
}
