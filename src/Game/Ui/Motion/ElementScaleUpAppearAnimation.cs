using System.Collections;

namespace Game.Ui.Motion;

/// <summary>Scales its object up from zero. Until the animation is played, the object is invisible.</summary>
public sealed class ElementScaleUpAppearAnimation : AnimationBase
{
    private const float InvisibleScale = 0.00001f;

    public float Delay { get; set; } = 0.5f;

    public float Duration { get; set; } = 0.7f;

    /// <summary>Plays automatically whenever the object becomes active.</summary>
    public bool AnimateOnEnable { get; init; }

    public override IEnumerator Animate()
    {
        yield return GameObject.ScaleTo(1, Duration).Eased(Ease.OutCubic).Delayed(Delay);
        yield return null;
    }

    protected override void OnAttached() => GameObject.Scale = new Vector2(InvisibleScale);

    protected override void OnEnabled()
    {
        if (AnimateOnEnable) Play();
    }
}
