using static Tarnwick.Inspect.duvo;

namespace Game.Economy.Player.Stats;

public sealed partial class Cohort : IDUVO
{
    void IDUVO.Inspect()
    {
        "Prototypes".DuvoLabel(Styles.ListLabel).Nl();
        foreach (var band in _bands) band.InspectInList_Nested().Nl();
    }
}
