namespace Game.Screens.Main.TopBars;

/// <summary>
/// Makes the ScrollView of its GameObject stop at whole pages, with one dot for each page. A swipe, the mouse wheel or a click changes
/// the page.
/// </summary>
public sealed partial class ScrollSnap(float cellDistance, IReadOnlyList<Graphic> dots) : Component, IDragHandler, IWheelHandler
{
    private const float UnitsPerSecond = 2800;
    private const float LeastSwipeSpeed = 5;
    private const float OtherDotsAlpha = 0.6f;

    private bool _isDragging;
    private int _dragDirection;

    public int TargetIndex
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, dots.Count - 1);
            for (var page = 0; page < dots.Count; page++) dots[page].Alpha = page == field ? 1 : OtherDotsAlpha;
        }
    }

    public bool IsVertical => !Scroll.IsHorizontal;

    public float Position
    {
        get => Scroll.Offset;
        set => Scroll.Offset = value;
    }

    private ScrollView Scroll => field ??= GameObject.Get<ScrollView>()!;

    public void OnDragStart(PointerEvent pointer)
    {
        _isDragging = true;
        _dragDirection = 0;
    }

    public void OnDrag(PointerEvent pointer)
    {
        var backwards = IsVertical ? -pointer.Delta.Y : pointer.Delta.X;
        if (MathF.Abs(backwards) > LeastSwipeSpeed * Time.UnscaledDeltaTime) _dragDirection = MathF.Sign(backwards);
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        _isDragging = false;
        TargetIndex = (int)MathF.Round(Position / cellDistance - 0.5f * _dragDirection);
    }

    public void OnWheel(float notches) => TargetIndex -= MathF.Sign(notches);

    protected override void OnStarted()
    {
        TargetIndex = TargetIndex;
        GameObject.Get<Button>()?.Clicked.Add(() => TargetIndex = (TargetIndex + 1) % dots.Count);
    }

    protected override void OnDisabled() => _isDragging = false;

    protected override void Update()
    {
        if (_isDragging) return;
        Scroll.StopMoving();
        Position = LerpUtils.LerpBySpeed(Position, cellDistance * TargetIndex, UnitsPerSecond, unscaledTime: true);
    }
}
