namespace Game.Ui.Scrolling;

/// <summary>Scrolls to an offset that is calculated again in every frame, such as that of a moving cell.</summary>
public sealed class ScrollRectAnimationCustom : ScrollRectangleAnimation
{
    private readonly Gate.Frame _frameGate = new();
    private Func<float> _targetOffset = static () => 0;
    private float _targetOffsetThisFrame;

    protected override float TargetOffsetInternal
    {
        get
        {
            if (_frameGate.TryEnter()) _targetOffsetThisFrame = _targetOffset();
            return _targetOffsetThisFrame;
        }
        set => Log.Error($"In {nameof(ScrollRectAnimationCustom)} set offset via {nameof(SetOffsetFunction)}");
    }

    public void SetOffsetFunction(Func<float> targetOffset)
    {
        _targetOffset = targetOffset;
        _frameGate.DoneThisFrame = false;
        Animating = true;
    }
}
