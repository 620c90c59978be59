using System.Collections;

namespace Game.Ui.Motion;

/// <summary>The side of the screen from which something slides in.</summary>
public enum ElementPositionAppearAnimationDirection { Top, Bot, Left, Right }

/// <summary>Moves its object to its place from outside the screen.</summary>
public sealed partial class ElementPositionAppearAnimation : AnimationBase
{
    private Vector2? _targetPosition;
    private Tween? _slide;

    public ElementPositionAppearAnimationDirection Direction { get; set; }

    public float Delay { get; set; }

    public float Duration { get; set; } = 0.7f;

    public float PixelsOffset { get; set; } = 5000;

    /// <summary>Plays automatically when the object becomes active for the first time.</summary>
    public bool AnimateOnEnable { get; init; }

    public override IEnumerator Animate()
    {
        _targetPosition ??= GameObject.Position;
        var target = _targetPosition.Value;
        _slide?.Kill();
        GameObject.Position = Direction switch
        {
            ElementPositionAppearAnimationDirection.Top => target with { Y = PixelsOffset },
            ElementPositionAppearAnimationDirection.Bot => target with { Y = -PixelsOffset },
            ElementPositionAppearAnimationDirection.Left => target with { X = -PixelsOffset },
            ElementPositionAppearAnimationDirection.Right => target with { X = PixelsOffset },
            _ => throw new ArgumentOutOfRangeException(nameof(Direction)),
        };
        _slide = GameObject.MoveTo(target, Duration).Eased(Ease.OutCubic).Delayed(Delay);
        yield return _slide;
    }

    protected override void OnEnabled()
    {
        if (AnimateOnEnable && _slide is null) Play();
    }
}
