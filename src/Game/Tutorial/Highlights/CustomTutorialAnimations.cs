namespace Game.Tutorial.Highlights;

/// <summary>Animates the object of a <see cref="TutorialTarget"/> while it is highlighted.</summary>
public class CustomTutorialAnimation : Component
{
    public virtual void OnStart() { }

    public virtual void OnEnd() { }

    /// <summary>Like <see cref="OnEnd"/>, but at once.</summary>
    public virtual void OnReset() { }
}

/// <summary>The target pulses.</summary>
public sealed class ScaleTutorialAnimation : CustomTutorialAnimation
{
    private Tween? _tween;

    public override void OnStart() => Replace(GameObject.ScaleTo(1.2f, 0.5f).Eased(Ease.InCubic).Looped());

    public override void OnEnd() => Replace(GameObject.ScaleTo(1, 0.125f));

    public override void OnReset()
    {
        Replace(null);
        GameObject.Scale = Vector2.One;
    }

    private void Replace(Tween? tween)
    {
        _tween?.Kill();
        _tween = tween;
    }
}

/// <summary>The target shows frames of its own.</summary>
public class CustomeFrameListHighlighter(params List<GameObject> frames) : CustomTutorialAnimation
{
    public override void OnStart() => frames.ForEach(frame => frame.Active = true);

    public override void OnEnd() => frames.ForEach(frame => frame.Active = false);

    public override void OnReset() => OnEnd();
}

/// <summary>The target shows one frame of its own, for controls that are drawn partly outside their rectangle.</summary>
public sealed class CustomFrameHighlighter(GameObject frame) : CustomeFrameListHighlighter(frame);
