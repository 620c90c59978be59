namespace Game.Ui.Scrolling;

/// <summary>The way that the content moves as its offset grows.</summary>
public enum ScrollDirection { Up, Down, Left, Right, Auto }

/// <summary>How the speed of a scroll animation is meant.</summary>
public enum AnimationSpeedMode { DistancePerSecond, PortionPerSecond, LerpFprDuration }

/// <summary>Scrolls the view on its object to an offset, and gives way as soon as the player takes over.</summary>
public class ScrollRectangleAnimation : ScrollRectangleEventHandler, IWheelHandler
{
    private const int MostContestedFrames = 3;
    private const float FinalStretch = 200;

    // Offsets are worked out from layouts, which round.
    private const float Tolerance = 0.01f;

    private float _previousOffset;
    private int _offsetContested;
    private int _jumpFramesLeft = 4;

    public ScrollRectangleAnimation() => Enabled = false;

    public ScrollDirection Direction { get => field == ScrollDirection.Auto ? GetAutoDirection() : field; init; } = ScrollDirection.Auto;

    public AnimationSpeedMode ScrollMode { get; set; }

    /// <summary>Units a second, or the portion of the remaining way.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The first target is jumped to, and held for a few frames while the layout settles.</summary>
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

    /// <summary>How far the content has gone from the end at which it is anchored.</summary>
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

        // A target beyond the end would be a tug of war with the view's spring.
        var target = Math.Clamp(TargetOffsetInternal, 0, ScrollRect.MostOffset);
        if (SkipFirstAnimation && _jumpFramesLeft > 0)
        {
            Offset = target;
            Animating = --_jumpFramesLeft > 0;
            return;
        }

        NoticeContest();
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
        Direction is ScrollDirection.Down or ScrollDirection.Right ? ScrollRect!.MostOffset - offset : offset;

    private void NoticeContest()
    {
        _offsetContested = Math.Max(0, _offsetContested + (MathF.Abs(Offset - _previousOffset) > Tolerance ? 1 : -1));
        if (_offsetContested <= MostContestedFrames) return;
        Log.Warning("Scroll animation was contested for a few frames, canceling...");
        Animating = false;
    }

    private float Step(float offset, float target)
    {
        if (ScrollMode != AnimationSpeedMode.PortionPerSecond) return Mathf.MoveTowards(offset, target, Speed * Time.UnscaledDeltaTime);

        // A plain portion would creep over the last stretch for ever.
        var distance = MathF.Abs(target - offset);
        return Mathf.Lerp(offset, target, Time.DeltaTime * Speed * (distance < FinalStretch ? FinalStretch / (distance + 1) : 1));
    }
}
