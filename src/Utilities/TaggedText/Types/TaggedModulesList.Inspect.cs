namespace Tarnwick.Utils;

public partial class TaggedModulesList<T> : IDUVO
{
    private CollectionInspectorMeta? _modulesMeta;

    public virtual void Inspect()
    {
        _modulesMeta ??= new CollectionInspectorMeta(
            "Modules", allowDeleting: false, allowReordering: false, showAddButton: false, showEditListButton: false);
        _modulesMeta.Edit_List(Modules).Nl();
    }
}
