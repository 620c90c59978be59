using static Tarnwick.Inspect.duvo;

namespace Game.Tutorial.Steps;

public partial class EmptyTutorialStep
{
    private protected override void InspectState()
    {
        base.InspectState();
        $"Stage: {_stage}".DuvoLabel().Nl();
    }
}

public sealed partial class PushButtonTutorialStep
{
    private protected override void InspectState()
    {
        base.InspectState();
        $"Open Another Window: {_hasLeft}".DuvoLabel().Nl();
        $"_buttonPushed: {HasResult}".DuvoLabel().Nl();
    }
}
