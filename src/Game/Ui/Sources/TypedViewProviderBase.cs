namespace Game.Ui.Sources;

/// <summary>Whether one source can supply a window.</summary>
internal enum ViewProviderStateInternal { NotFound, Loading, Loaded, Destroyed_Reloading }

/// <summary>A source of windows.</summary>
internal abstract class TypedViewProviderBase
{
    public abstract bool Contains(ViewType type);

    public abstract ViewProviderStateInternal GetOrStartLoading(
        ViewType type, GameObject root, out TypedView? view, out bool cachingRequested);

    public abstract void Remove(ViewType type);

    /// <summary>Releases the window's tokens and clicks immediately; a destroyed object exists until the end of the frame.</summary>
    protected static void Close(TypedView? view, bool destroy)
    {
        if (view.IsMissing()) return;
        view.Active = false;
        view.Release();
        if (destroy) view.GameObject.Destroy();
    }
}
