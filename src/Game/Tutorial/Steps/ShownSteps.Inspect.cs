using static Tarnwick.Inspect.duvo;

namespace Game.Tutorial.Steps;

public sealed partial class PushButtonTutorialStep
{
    private protected override void InspectState()
    {
        $"_isDone: {IsDone}".DuvoLabel().Nl();
        $"Open Another Window: {_hasLeft}".DuvoLabel().Nl();
        $"_buttonPushed: {HasResult}".DuvoLabel().Nl();
    }
}
