/*
 * Lists the kept windows; the count includes destroyed ones until Find next drops them.
 */
namespace Game.Ui.Sources;

internal sealed partial class ViewsProviderCached : IDUVO, IGotCount
{
    private CollectionInspectorMeta ListMeta => field ??= CollectionInspectorMeta.Fixed("In Scene");

    public int GetCount() => _cachedViews.Count;

    void IDUVO.Inspect() => ListMeta.Edit_List(_cachedViews).Nl();
}
