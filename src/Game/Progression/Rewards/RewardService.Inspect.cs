using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Rewards;

public sealed partial class RewardService : IDUVO
{
    private EnterExitContext Sections => field ??= new EnterExitContext();

    void IDUVO.Inspect()
    {
        using var context = Sections.StartContext();
        DiFactory<IReward>.Inspect();
    }
}
