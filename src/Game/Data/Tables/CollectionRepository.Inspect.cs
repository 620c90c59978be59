/*
 * Shows the live Data dictionary for editing, below a hint, so Get and TryGet find an edited copy
 * as soon as it has replaced its row.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.Data.Tables;

public sealed partial class CollectionRepository<T> : IDUVO, IGotReadOnlyName
{
    private CollectionInspectorMeta RowsMeta => field ??= new(typeof(T).Name, showAddButton: false);

    string IGotReadOnlyName.GetReadOnlyName() => typeof(T).Name;

    // A row is replaced by its edited copy.
    void IDUVO.Inspect()
    {
        ("Changes last until the game closes. They reach what it reads again, such as the prices of skills, but not the jobs and the "
            + "things of the shop.").DuvoLabel().WriteHint();
        RowsMeta.Edit_Dictionary(Data).Nl();
    }
}
