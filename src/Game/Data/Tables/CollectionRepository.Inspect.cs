using static Tarnwick.Inspect.duvo;

namespace Game.Data.Tables;

public sealed partial class CollectionRepository<T> : IDUVO, IGotReadOnlyName
{
    private CollectionInspectorMeta RowsMeta => field ??= new(typeof(T).Name, showAddButton: false);

    string IGotReadOnlyName.GetReadOnlyName() => typeof(T).Name;

    // A row is replaced by its edited copy. What services have already read from the old one stays as it is.
    void IDUVO.Inspect() => RowsMeta.Edit_Dictionary(Data).Nl();
}
