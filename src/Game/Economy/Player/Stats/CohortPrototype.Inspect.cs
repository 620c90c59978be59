using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Player.Stats;

public sealed partial record CohortPrototype : IDUVO_ListInspect
{
    void IDUVO_ListInspect.InspectInList(ref int edited, int index) =>
        $"From {From} to {To}. Eff: {Efficiency}".DuvoLabel().Write();
}
