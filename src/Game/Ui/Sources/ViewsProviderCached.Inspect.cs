namespace Game.Ui.Sources;

internal sealed partial class ViewsProviderCached : IDUVO, IGotCount
{
    private CollectionInspectorMeta ListMeta => field ??= OxaInspectorUtils.FixedList("In Scene");

    public int GetCount() => _cachedViews.Count;

    void IDUVO.Inspect() => ListMeta.Edit_List(_cachedViews).Nl();
}
