using static Game.Economy.Boosters.BoosterType;
using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Boosters;

public sealed partial class BoosterService : IDUVO
{
    private BoosterType _inspectedType;

    private List<int> Types =>
        field ??= [.. Enum.GetValues<BoosterType>().Where(static type => type != None).Select(static type => (int)type)];

    void IDUVO.Inspect()
    {
        "Type".DuvoLabel(60).Write();
        Edit_Enum(ref _inspectedType, Types).Nl();
        $"Booster Value: {BoostValue(_inspectedType)}".DuvoLabel().Nl();
        if (this[_inspectedType].Nested_Inspect()) _boosterRemoved.OnNext(Unit.Default);
    }
}
