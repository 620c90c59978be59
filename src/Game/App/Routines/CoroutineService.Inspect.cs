using static Tarnwick.Inspect.duvo;

namespace Game.App.Routines;

public sealed partial class CoroutineService : IDUVO
{
    private CollectionInspectorMeta RunningMeta =>
        field ??= new("Coroutines", allowDeleting: false, allowReordering: false, showAddButton: false, showEditListButton: false);

    void IDUVO.Inspect() => RunningMeta.Edit_List(_runningCoros).Nl();
}
