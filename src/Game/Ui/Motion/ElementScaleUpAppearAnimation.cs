using System.Collections;

namespace Game.Ui.Motion;

/// <summary>Grows its object from nothing. Until it is played, the object cannot be seen.</summary>
public sealed class ElementScaleUpAppearAnimation : AnimationBase
{
    private const float Unseen = 0.00001f;

    public float Delay { get; set; } = 0.5f;

    public float Duration { get; set; } = 0.7f;

    /// <summary>Plays by itself whenever the object is switched on.</summary>
    public bool AnimateOnEnable { get; init; }

    public override IEnumerator Animate()
    {
        yield return GameObject.ScaleTo(1, Duration).Eased(Ease.OutCubic).Delayed(Delay);
        yield return null;
    }

    protected override void OnAttached() => GameObject.Scale = new Vector2(Unseen);

    protected override void OnEnabled()
    {
        if (AnimateOnEnable) Play();
    }
}
