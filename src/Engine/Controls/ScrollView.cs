namespace Engine.Controls;

/// <summary>
/// Scrolls <see cref="Content"/> inside its own rectangle by drag, inertia and wheel. It does not clip: add a <see cref="Mask"/>.
/// The scroll position is the content's position, so code can set that at any time.
/// </summary>
public class ScrollView : Component, IPointerTarget, IDragHandler, IWheelHandler
{
    private const float WheelStep = 180;
    private const float WheelSharpness = 18;
    private const float SpringSharpness = 14;
    private const float SpeedKeptPerSecond = 0.05f;
    private const float RestingSpeed = 8;

    // In a list that glides faster, the player cannot aim at anything. A press only stops it.
    private const float ReadableSpeed = 300;
    private const float DragBeyondEnd = 0.35f;
    private const float DragSpeedSharpness = 20;
    private const float MaxStepSeconds = 0.1f;
    private const float SnapDistance = 0.5f;
    private const float MinMove = 0.001f;

    private float _wheelLeft;
    private float _draggedInFrame;

    // The content's position before its view grew beyond the end of the list, and the one to which that has moved it.
    private (Vector2 Chosen, Vector2 Moved)? _displaced;

    /// <summary>A child that is as long as its content, for example a column with <c>Place.Top()</c>.</summary>
    public GameObject? Content { get; set; }

    public bool IsHorizontal { get; init; }

    public bool IsDragging { get; private set; }

    /// <summary>In units per second; positive towards the end.</summary>
    public float Velocity { get; set; }

    /// <summary>The distance scrolled from the start, which is the top or the left.</summary>
    public float Offset
    {
        get
        {
            if (Content is null) return 0;
            var corner = Content.LocalPosition + new Vector2(Content.Rect.Left, Content.Rect.Top);
            return IsHorizontal ? GameObject.Rect.Left - corner.X : corner.Y - GameObject.Rect.Top;
        }
        set => Content?.Position += Direction * (value - Offset);
    }

    public float MaxOffset => Content is null ? 0 : MathF.Max(0, Vector2.Dot(Content.Size - GameObject.Size, Vector2.Abs(Direction)));

    private Vector2 Direction => IsHorizontal ? -Vector2.UnitX : Vector2.UnitY;

    private float BeyondEnd => Offset - Math.Clamp(Offset, 0, MaxOffset);

    private bool IsUsable => Enabled && Group.Allows(GameObject);

    public void StopMoving()
    {
        Velocity = 0;
        _wheelLeft = 0;
    }

    public void JumpTo(float offset)
    {
        StopMoving();
        _displaced = null;
        Offset = Math.Clamp(offset, 0, MaxOffset);
    }

    public bool Catches(Vector2 localPoint) => GameObject.Rect.Contains(localPoint);

    public void OnPotentialDrag(PointerEvent pointer) => StopMoving();

    public void OnDragStart(PointerEvent pointer) => IsDragging = IsUsable;

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsDragging) return;
        var step = Vector2.Dot(GameObject.ToLocal(pointer.Position) - GameObject.ToLocal(pointer.Position - pointer.Delta), Direction);
        if (BeyondEnd * step > 0) step *= DragBeyondEnd;
        Offset += step;
        _draggedInFrame += step;
    }

    public void OnDragEnd(PointerEvent pointer) => IsDragging = false;

    public void OnWheel(float notches)
    {
        if (!IsUsable) return;
        Velocity = 0;
        _wheelLeft = Math.Clamp(Offset + _wheelLeft - notches * WheelStep, 0, MaxOffset) - Offset;
    }

    protected override void OnDisabled()
    {
        IsDragging = false;
        StopMoving();
    }

    /// <summary>Shows no space beyond the end in a higher window, and the same part of the list as before once it is lower again.</summary>
    protected internal override void OnResized()
    {
        if (Content is null) return;
        var chosen = _displaced is { } displaced && displaced.Moved == Content.Position ? displaced.Chosen : Content.Position;
        Content.Position = chosen;
        Offset -= BeyondEnd;
        _displaced = (chosen, Content.Position);
    }

    protected internal override void LateUpdate()
    {
        var seconds = MathF.Min(Time.UnscaledDeltaTime, MaxStepSeconds);
        if (seconds <= 0) return;
        if (IsDragging || _wheelLeft != 0) Pointer.NoteChoice(GameObject);
        else if (MathF.Abs(Velocity) > ReadableSpeed) World.Local<PointerDispatcher>().NoteChange(GameObject, isReplaced: true);
        if (IsDragging) Velocity = Mathf.Lerp(Velocity, _draggedInFrame / seconds, seconds * DragSpeedSharpness);
        else Glide(seconds);
        _draggedInFrame = 0;
    }

    // Exponential smoothing: the step that this frame makes towards the target. The last half unit is covered at once.
    private static float Approach(float distance, float sharpness, float seconds) =>
        MathF.Abs(distance) < SnapDistance ? distance : distance * (1 - MathF.Exp(-sharpness * seconds));

    private void Glide(float seconds)
    {
        // A new size is first handled as such. The spring would move the list for good.
        if (BeyondEnd != 0) GameObject.LayOutNow();
        var beyond = BeyondEnd;
        Velocity *= beyond == 0 ? MathF.Pow(SpeedKeptPerSecond, seconds) : MathF.Exp(-2 * SpringSharpness * seconds);
        if (MathF.Abs(Velocity) < RestingSpeed) Velocity = 0;
        var wheeled = Approach(_wheelLeft, WheelSharpness, seconds);
        _wheelLeft -= wheeled;
        var step = Velocity * seconds + wheeled - Approach(beyond, SpringSharpness, seconds);
        if (MathF.Abs(step) > MinMove) Offset += step;
    }
}
