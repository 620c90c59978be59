namespace Game.Ui.Sources;

/// <summary>Whether a requested window is available.</summary>
public enum ViewProviderState { NotReady, Ready, NotFound }

/// <summary>Supplies the window of a type, and removes it when it closes.</summary>
public interface ITypedViewInstanceProvider
{
    ViewProviderState GetOrLoad(ViewType type, out TypedView? view);

    void Remove(ViewType type);
}

/// <summary>The parent of all windows. It gets each from the first source that has it, and updates the window service.</summary>
public sealed partial class ViewServiceCanvasCacheProvider : Singleton.BehaniourBase, ITypedViewInstanceProvider, IPointerFilter
{
    private readonly ViewsProviderCached _cached = new();
    private readonly ViewsProviderAssets _assets = new();
    private readonly ViewsProviderAddressable _addressable = new();

    /// <summary>Null for a type that no source has.</summary>
    private readonly Dictionary<ViewType, TypedViewProviderBase?> _sourceOf = [];

    internal ViewService? ParentService { get; set; }

    /// <summary>Adds a template that takes precedence over the game's own window of that type.</summary>
    public void AddTemplate(WindowTemplate template)
    {
        _assets.Templates.Insert(0, template);
        _sourceOf.Remove(template.Type);
    }

    /// <summary>Adds an existing window to the scene, hidden until it is requested.</summary>
    public void PlaceInScene(TypedView view)
    {
        if (view.GameObject.IsActiveInHierarchy) Log.Warning($"{view.Name} GameObject was Active. Hiding.");
        view.Active = false;
        Keep(GameObject.AddChild(view));
    }

    public ViewProviderState GetOrLoad(ViewType type, out TypedView? view)
    {
        view = null;
        if (SourceOf(type) is not { } source) return ViewProviderState.NotFound;
        try
        {
            var state = source.GetOrStartLoading(type, GameObject, out view, out var cachingRequested);
            if (cachingRequested && view!.Type == type) Keep(view);
            if (state == ViewProviderStateInternal.Destroyed_Reloading) _sourceOf.Remove(type);
            return state switch
            {
                ViewProviderStateInternal.Loaded => ViewProviderState.Ready,
                ViewProviderStateInternal.NotFound => ViewProviderState.NotFound,
                _ => ViewProviderState.NotReady,
            };
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"building the window {type}");
            return ViewProviderState.NotFound;
        }
    }

    public void Remove(ViewType type)
    {
        if (!_sourceOf.TryGetValue(type, out var source)) Log.Error($"Provider for {type} not found");
        else if (source is null) Log.Error($"Provider source for {type} is missing");
        else source.Remove(type);
    }

    // While windows are being switched, clicks are ignored: the old window is visible for a few more frames, until it is covered.
    bool IPointerFilter.Allows(Vector2 localPoint) => ParentService?.IsIdle ?? true;

    protected override void Update() => ParentService?.ManagedUpdate(this);

    private void Keep(TypedView view)
    {
        _cached.Add(view);
        _sourceOf[view.Type] = _cached;
    }

    private TypedViewProviderBase? SourceOf(ViewType type)
    {
        if (_sourceOf.TryGetValue(type, out var known)) return known;
        var source = Array.Find<TypedViewProviderBase>([_cached, _assets, _addressable], candidate => candidate.Contains(type));
        if (source is null) Log.Warning($"View {type} not found in any of the sources");
        _sourceOf[type] = source;
        return source;
    }
}
