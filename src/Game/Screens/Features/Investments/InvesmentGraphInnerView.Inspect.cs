namespace Game.Screens.Features.Investments;

public sealed partial class InvesmentGraphInnerView : IDUVO
{
    // A cash-out pays in its completion action, and the window cannot be closed before. So these buttons keep a pending one.
    void IDUVO.Inspect()
    {
        if ("Success".DuvoLabel().Click()) Animate(isSuccess: true, _onAnimationPlayed);
        if ("Fail".DuvoLabel().Click().Nl()) Animate(isSuccess: false, _onAnimationPlayed);
        if (_animationState == AnimationState.Idle || !"Clear Animation".DuvoLabel().Click().Nl()) return;
        var onDone = _onAnimationPlayed;
        ClearAnimation();
        onDone?.Invoke();
    }
}
