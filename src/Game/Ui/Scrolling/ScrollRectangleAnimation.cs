namespace Game.Ui.Scrolling;

/// <summary>The direction in which the content moves as its offset grows.</summary>
public enum ScrollDirection { Up, Down, Left, Right, Auto }

/// <summary>The unit of <see cref="ScrollRectangleAnimation.Speed"/>.</summary>
public enum AnimationSpeedMode { DistancePerSecond, PortionPerSecond, LerpFprDuration }

/// <summary>Scrolls the view on its object to an offset. It stops as soon as the player scrolls.</summary>
public partial class ScrollRectangleAnimation : ScrollRectangleEventHandler, IWheelHandler
{
    private const int MostContestedFrames = 3;
    private const float FinalStretch = 200;

    // Offsets are calculated from layouts and have rounding errors.
    private const float Tolerance = 0.01f;

    private ScrollDirection _direction = ScrollDirection.Auto;
    private float _previousOffset;
    private int _offsetContested;
    private int _jumpFramesLeft = 4;

    public ScrollRectangleAnimation() => Enabled = false;

    public ScrollDirection Direction
    {
        get => _direction == ScrollDirection.Auto ? GetAutoDirection() : _direction;
        init => _direction = value;
    }

    public AnimationSpeedMode ScrollMode { get; set; }

    /// <summary>Canvas units, or the portion of the remaining distance, per second.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Jumps to the first target, and repeats that for a few frames until the layout has settled.</summary>
    public bool SkipFirstAnimation { get; init; }

    public bool IsVertical => Direction is ScrollDirection.Up or ScrollDirection.Down;

    public float TargetOffset
    {
        get => TargetOffsetInternal;
        set
        {
            TargetOffsetInternal = value;
            Animating = true;
        }
    }

    public bool Animating
    {
        get => Enabled;
        set
        {
            if (value == Enabled) return;
            TryResetInertia();
            _offsetContested = 0;
            Enabled = value;
        }
    }

    /// <summary>The distance that the content has moved from the end at which it is anchored.</summary>
    public float Offset
    {
        get => ScrollRect is { } view ? FromAnchor(view.Offset) : 0;
        set
        {
            if (!IsSetUp) return;
            ScrollRect!.Content!.LayOutNow();
            ScrollRect.JumpTo(FromAnchor(value));
        }
    }

    protected virtual float TargetOffsetInternal { get; set; }

    public override void OnPotentialDrag(PointerEvent pointer) => Animating = false;

    public void OnWheel(float notches) => Enabled = false;

    protected override void Update()
    {
        if (!IsSetUp) return;
        TryResetInertia();
        ScrollRect!.Content!.LayOutNow();

        // Beyond the end, the view springs back and would work against this animation.
        var target = Math.Clamp(TargetOffsetInternal, 0, ScrollRect.MaxOffset);
        if (SkipFirstAnimation && _jumpFramesLeft > 0)
        {
            Offset = target;
            _jumpFramesLeft--;
            Animating = _jumpFramesLeft > 0;
            return;
        }

        CancelIfContested();
        Offset = Step(Offset, target);
        _previousOffset = Offset;
        if (MathF.Abs(_previousOffset - target) < Tolerance) Animating = false;
    }

    private ScrollDirection GetAutoDirection() => ScrollRect switch
    {
        { IsHorizontal: true, Content.Place.AnchorMin.X: >= 0.5f } => ScrollDirection.Right,
        { IsHorizontal: true } => ScrollDirection.Left,
        { Content.Place.AnchorMin.Y: < 0.5f } => ScrollDirection.Down,
        _ => ScrollDirection.Up,
    };

    private float FromAnchor(float offset) =>
        Direction is ScrollDirection.Down or ScrollDirection.Right ? ScrollRect!.MaxOffset - offset : offset;

    /// <summary>Stops when something else has moved the content in several frames.</summary>
    private void CancelIfContested()
    {
        var movedByOthers = MathF.Abs(Offset - _previousOffset) > Tolerance;
        _offsetContested = Math.Max(0, _offsetContested + (movedByOthers ? 1 : -1));
        if (_offsetContested <= MostContestedFrames) return;
        Log.Warning("Scroll animation was contested for a few frames, canceling...");
        Animating = false;
    }

    private float Step(float offset, float target)
    {
        if (ScrollMode != AnimationSpeedMode.PortionPerSecond) return Mathf.MoveTowards(offset, target, Speed * Time.UnscaledDeltaTime);

        // With a constant portion, the speed would approach zero near the target, so it is increased there.
        var distance = MathF.Abs(target - offset);
        return Mathf.Lerp(offset, target, Time.DeltaTime * Speed * (distance < FinalStretch ? FinalStretch / (distance + 1) : 1));
    }
}
