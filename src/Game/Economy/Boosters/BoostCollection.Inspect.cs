using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Boosters;

public sealed partial class BoostCollection : IDUVO
{
    private CollectionInspectorMeta BoostsMeta => field ??= new("Collection", showAddButton: false);

    public override string ToString() => string.Concat(_boosts.Select(static boost => $"\t{boost.GetNameForInspector()}\n"));

    void IDUVO.Inspect()
    {
        if (!BoostsMeta.Edit_List(_boosts).Nl()) return;

        _boosts.RemoveAll(static boost => boost is null);
        Update();
    }
}
