using System.Collections;

namespace Game.Ui.Motion;

/// <summary>Fades its object in after a delay. Until the animation is played, the object is invisible.</summary>
public sealed partial class ElementFadeInAnimation : AnimationBase
{
    private Tween? _fade;

    public float Delay { get; set; } = 0.5f;

    public float Duration { get; set; } = 0.7f;

    private Group Group => GameObject.GetOrAdd<Group>();

    public override IEnumerator Animate()
    {
        _fade?.Kill();
        _fade = Group.FadeTo(1, Duration).Delayed(Delay);
        yield return _fade;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Group.Alpha = 0;
    }
}
