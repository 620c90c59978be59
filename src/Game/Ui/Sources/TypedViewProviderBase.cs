namespace Game.Ui.Sources;

/// <summary>What one source says of a window.</summary>
internal enum ViewProviderStateInternal { NotFound, Loading, Loaded, Destroyed_Reloading }

/// <summary>One place that windows come from.</summary>
internal abstract class TypedViewProviderBase
{
    public abstract bool Contains(ViewType type);

    public abstract ViewProviderStateInternal GetOrStartLoading(
        ViewType type, GameObject root, out TypedView? view, out bool cachingRequested);

    public abstract void Remove(ViewType type);

    /// <summary>A destroyed object lingers until the end of the frame; its tokens and clicks must not.</summary>
    protected static void Close(TypedView? view, bool destroy)
    {
        if (view.IsMissing()) return;
        view.Active = false;
        view.Release();
        if (destroy) view.GameObject.Destroy();
    }
}
