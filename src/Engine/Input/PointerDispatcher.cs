namespace Engine.Input;

internal enum PointerAction { Move, Press, Release, Wheel, Leave }

/// <summary>Sends the pointer's events to the objects under it.</summary>
internal sealed class PointerDispatcher
{
    private const float DragThreshold = 20;
    private const double DoubleClickSeconds = 0.4;
    private const float DoubleClickDistance = 40;

    // While the mouse rests, objects may move under it. To save time, that is checked only every few frames.
    private const int RestingHoverFrames = 6;

    private readonly Queue<(PointerAction Action, Vector2 Point, float Notches)> _reported = new();
    private GameObject? _target, _hovered, _upTarget, _exitTarget, _clickTarget, _dragTarget;
    private Vector2 _pressPosition, _delta;
    private bool _isDragging, _isInside;
    private Vector2 _lastClickPosition;
    private double _lastClickTime = double.NegativeInfinity;
    private bool _ignoresDoubleClick, _isPressIgnored;

    public Vector2 Position { get; private set; }
    public bool IsDown { get; private set; }
    public bool WentDown { get; private set; }
    public bool WentUp { get; private set; }
    public bool IsOverControl => Nearest<IClickHandler>(_target) is { } control && Group.Allows(control);

    private bool IsSecondHalfOfDoubleClick =>
        Time.UnscaledElapsed - _lastClickTime < DoubleClickSeconds
        && Vector2.Distance(Position, _lastClickPosition) < DoubleClickDistance;

    private PointerEvent Event => new(Position, _pressPosition, _delta, _target, _isDragging);

    public void Report(PointerAction action, Vector2 point, float notches = 0) => _reported.Enqueue((action, point, notches));

    public void Dispatch(GameObject canvas)
    {
        WentDown = false;
        WentUp = false;
        if (_isInside && _reported.Count == 0 && Time.FrameCount % RestingHoverFrames == 0) MoveTo(Position);

        // Stops after a release, so that the game can react to one click before the next press looks for its target.
        while (!WentUp && _reported.TryDequeue(out var report))
        {
            canvas.LayOutNow();
            _isInside = report.Action != PointerAction.Leave;
            MoveTo(_isInside ? report.Point : Position);
            if (report.Action == PointerAction.Press) Press();
            if (report.Action == PointerAction.Release) Release();
            if (report.Action == PointerAction.Wheel) Send<IWheelHandler, float>(Nearest<IWheelHandler>(_target), report.Notches, Wheel);
        }

        static void Wheel(IWheelHandler handler, float notches) => handler.OnWheel(notches);
    }

    public void IgnoreDoubleClick() => _ignoresDoubleClick = true;

    public void Cancel()
    {
        _reported.Clear();
        _clickTarget = null;
        Release();
    }

    private static GameObject? Nearest<T>(GameObject? from) where T : class => (from?.GetInParents<T>() as Component)?.GameObject;

    private static void Send<T, TValue>(GameObject? to, TValue value, Action<T, TValue> call) where T : class
    {
        for (var i = 0; to is { IsActiveInHierarchy: true } && i < to.Components.Count; i++)
        {
            if (to.Components[i] is T handler)
                Log.Guard((handler, value, call), static sent => sent.call(sent.handler, sent.value), handler);
        }
    }

    private void Send<T>(GameObject? to, Action<T, PointerEvent> call) where T : class => Send(to, Event, call);

    private void MoveTo(Vector2 point)
    {
        _delta = point - Position;
        Position = point;
        _target = _isInside ? Pointer.HitTest(point) : null;
        if (IsDown && _delta != Vector2.Zero) Drag();
        if (_exitTarget is not null && _target?.IsWithin(_exitTarget) != true) Exit();
        Hover(_isDragging ? null : Nearest<IHoverHandler>(_target));
    }

    private void Hover(GameObject? hovered)
    {
        if (hovered == _hovered) return;
        Send<IHoverHandler, bool>(_hovered, false, static (handler, isOver) => handler.OnHover(isOver));
        _hovered = hovered;
        Send<IHoverHandler, bool>(_hovered, true, static (handler, isOver) => handler.OnHover(isOver));
    }

    private void Press()
    {
        if (IsDown) return;
        IsDown = true;
        WentDown = true;
        _pressPosition = Position;
        _isPressIgnored = _ignoresDoubleClick && IsSecondHalfOfDoubleClick;
        if (_isPressIgnored) return;

        _ignoresDoubleClick = false;
        _lastClickPosition = Position;
        _upTarget = Nearest<IPointerUpHandler>(_target);
        _exitTarget = Nearest<IPointerExitHandler>(_target);
        _clickTarget = Nearest<IClickHandler>(_target);
        _dragTarget = Nearest<IDragHandler>(_target);
        Send<IPointerDownHandler>(Nearest<IPointerDownHandler>(_target), static (handler, pointer) => handler.OnPointerDown(pointer));
        Send<IDragHandler>(_dragTarget, static (handler, pointer) => handler.OnPotentialDrag(pointer));
    }

    private void Drag()
    {
        if (_dragTarget is null) return;
        if (!_isDragging)
        {
            if (Vector2.Distance(Position, _pressPosition) < DragThreshold) return;
            _isDragging = true;
            Send<IDragHandler>(_dragTarget, static (handler, pointer) => handler.OnDragStart(pointer));

            // Dragging a list cancels the press on the button where it began.
            if (_clickTarget != _dragTarget) _clickTarget = null;
            if (_upTarget != _dragTarget) Up();
        }

        Send<IDragHandler>(_dragTarget, static (handler, pointer) => handler.OnDrag(pointer));
    }

    private void Release()
    {
        if (!IsDown) return;
        IsDown = false;
        WentUp = true;
        Up();
        if (!_isPressIgnored) _lastClickTime = Time.UnscaledElapsed;
        if (Nearest<IClickHandler>(_target) == _clickTarget)
            Send<IClickHandler>(_clickTarget, static (handler, pointer) => handler.OnClick(pointer));
        if (_isDragging) Send<IDragHandler>(_dragTarget, static (handler, pointer) => handler.OnDragEnd(pointer));
        Exit();
        _clickTarget = null;
        _dragTarget = null;
        _isDragging = false;
    }

    private void Up()
    {
        Send<IPointerUpHandler>(_upTarget, static (handler, pointer) => handler.OnPointerUp(pointer));
        _upTarget = null;
    }

    private void Exit()
    {
        Send<IPointerExitHandler>(_exitTarget, static (handler, pointer) => handler.OnPointerExit(pointer));
        _exitTarget = null;
    }
}
