using System.Collections;

namespace Game.Ui.Motion;

/// <summary>Makes a part of a window appear. A window plays the animations that its layout registers with <c>Appearing</c>.</summary>
public abstract class AnimationBase : ReactiveHubBehaviour
{
    public abstract IEnumerator Animate();

    public void Play() => StartRoutine(Animate());
}
