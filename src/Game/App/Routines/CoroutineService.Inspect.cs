/*
 * Draws the running routines as a list, whose display settings are created on first use.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.App.Routines;

public sealed partial class CoroutineService : IDUVO
{
    private CollectionInspectorMeta RunningMeta => field ??= CollectionInspectorMeta.Fixed("Coroutines");

    void IDUVO.Inspect() => RunningMeta.Edit_List(_runningCoros).Nl();
}
