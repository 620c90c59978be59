using System.Collections;

namespace Game.Ui.Motion;

/// <summary>The side of the screen from which something slides in.</summary>
public enum ElementPositionAppearAnimationDirection { Top, Bot, Left, Right }

/// <summary>Slides its object into its place from outside the screen.</summary>
public sealed class ElementPositionAppearAnimation : AnimationBase
{
    private Vector2? _targetPosition;
    private Tween? _slide;

    public ElementPositionAppearAnimationDirection Direction { get; set; }

    public float Delay { get; set; }

    public float Duration { get; set; } = 0.7f;

    public float PixelsOffset { get; set; } = 5000;

    /// <summary>Plays by itself, the first time the object is switched on.</summary>
    public bool AnimateOnEnable { get; init; }

    public override IEnumerator Animate()
    {
        var target = _targetPosition ??= GameObject.Position;
        _slide?.Kill();
        GameObject.Position = Direction switch
        {
            ElementPositionAppearAnimationDirection.Top => target with { Y = PixelsOffset },
            ElementPositionAppearAnimationDirection.Bot => target with { Y = -PixelsOffset },
            ElementPositionAppearAnimationDirection.Left => target with { X = -PixelsOffset },
            ElementPositionAppearAnimationDirection.Right => target with { X = PixelsOffset },
            _ => throw new ArgumentOutOfRangeException(nameof(Direction)),
        };
        yield return _slide = GameObject.MoveTo(target, Duration).Eased(Ease.OutCubic).Delayed(Delay);
    }

    protected override void OnEnabled()
    {
        if (AnimateOnEnable && _slide is null) Play();
    }
}
