using static Game.Economy.Boosters.BoosterType;
using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Boosters;

public sealed partial class BoosterService : IDUVO
{
    private static readonly List<int> Types = [.. Enum.GetValues<BoosterType>().Where(type => type != None).Select(type => (int)type)];

    private BoosterType _inspectedType;

    void IDUVO.Inspect()
    {
        "Type".DuvoLabel(60).Write();
        Edit_Enum(ref _inspectedType, Types).Nl();
        $"Booster Value: {BoostValue(_inspectedType)}".DuvoLabel().Nl();
        this[_inspectedType].Nested_Inspect();
    }
}
