namespace Game.Ui.Sources;

/// <summary>Windows created from the game's own classes when they are opened, and destroyed when they close.</summary>
internal sealed partial class ViewsProviderAssets : TypedViewProviderBase
{
    // Finding all window classes takes a while, and only the first window needs them.
    private readonly Task<IReadOnlyList<WindowTemplate>> _all = Task.Run(() => WindowTemplate.All);
    private readonly Dictionary<ViewType, TypedView> _created = [];

    /// <summary>If several templates have the same type, the first one is used.</summary>
    public List<WindowTemplate> Templates => field ??= [.. _all.Result];

    public override bool Contains(ViewType type) => Templates.Exists(template => template.Type == type);

    public override ViewProviderStateInternal GetOrStartLoading(
        ViewType type, GameObject root, out TypedView? view, out bool cachingRequested)
    {
        cachingRequested = false;
        if (_created.TryGetValue(type, out view) && !view.IsDestroyed) return ViewProviderStateInternal.Loaded;

        var template = Templates.First(candidate => candidate.Type == type);
        view = template.Instantiate(root);
        _created[type] = view;
        view.Name = $"{type.ToString().AddSpacesToSentence(preserveAcronyms: true)} (from Assets)";
        cachingRequested = template.CacheMe;
        return ViewProviderStateInternal.Loaded;
    }

    public override void Remove(ViewType type)
    {
        if (_created.Remove(type, out var view)) Close(view, destroy: true);
        else Log.Error($"View {type} was already destroyed");
    }
}
