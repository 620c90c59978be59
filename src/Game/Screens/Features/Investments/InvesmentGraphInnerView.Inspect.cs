namespace Game.Screens.Features.Investments;

public sealed partial class InvesmentGraphInnerView : IDUVO
{
    void IDUVO.Inspect()
    {
        if ("Success".DuvoLabel().Click()) Animate(isSuccess: true, onDone: null);
        if ("Fail".DuvoLabel().Click().Nl()) Animate(isSuccess: false, onDone: null);
        if (_animationState != AnimationState.Idle && "Clear Animation".DuvoLabel().Click().Nl()) ClearAnimation();
    }
}
