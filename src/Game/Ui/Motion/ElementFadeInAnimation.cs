using System.Collections;

namespace Game.Ui.Motion;

/// <summary>Fades its object in after a while. Until it is played, the object cannot be seen.</summary>
public sealed class ElementFadeInAnimation : AnimationBase
{
    private Tween? _fade;

    public float Delay { get; set; } = 0.5f;

    public float Duration { get; set; } = 0.7f;

    private Group Group => GameObject.GetOrAdd<Group>();

    public override IEnumerator Animate()
    {
        _fade?.Kill();
        yield return _fade = Group.FadeTo(1, Duration).Delayed(Delay);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Group.Alpha = 0;
    }
}
