/*
 * Finds kept windows by type in a list that Add fills. Remove hides and releases a window without
 * destroying it, so the next request returns the same object.
 */
namespace Game.Ui.Sources;

/// <summary>Windows that stay in the scene as inactive objects while they are closed.</summary>
internal sealed partial class ViewsProviderCached : TypedViewProviderBase
{
    private readonly List<TypedView> _cachedViews = [];

    public void Add(TypedView view) => _cachedViews.Add(view);

    public override bool Contains(ViewType type) => Find(type) is not null;

    public override ViewProviderStateInternal GetOrStartLoading(
        ViewType type, GameObject root, out TypedView? view, out bool cachingRequested)
    {
        view = Find(type);
        cachingRequested = false;
        if (view is not null) return ViewProviderStateInternal.Loaded;
        Log.Error($"Cached View {type} was probably destroyed. Trying to load from different place...");
        // This state makes the caller forget the source of the type, so its next request searches
        // all sources again.
        return ViewProviderStateInternal.Destroyed_Reloading;
    }

    public override void Remove(ViewType type) => Close(Find(type), destroy: false);

    private TypedView? Find(ViewType type)
    {
        // A destroyed window is still referenced by the list and would otherwise be found.
        _cachedViews.RemoveAll(static view => view.IsDestroyed);
        return _cachedViews.Find(view => view.Type == type);
    }
}
