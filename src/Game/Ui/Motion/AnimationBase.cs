using System.Collections;

namespace Game.Ui.Motion;

/// <summary>Brings a part of a window in. A window plays those that its layout wraps in <c>Appearing</c>.</summary>
public abstract class AnimationBase : ReactiveHubBehaviour
{
    public abstract IEnumerator Animate();

    public void Play() => StartRoutine(Animate());
}
