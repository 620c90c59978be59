namespace Game.Ui.Controls.Buttons;

/// <summary>
/// A button with rim and lip, sounds and wobble. Its children lie on its face and go down with it; as it is, it makes a card that
/// can be pressed.
/// </summary>
public class KeyButton : Button
{
    private readonly KeyFace _key;
    private readonly SimpleWobbleAnimation _wobble = SimpleWobbleAnimation.OfButton();
    private Tween? _travel, _shake;
    private bool _isDown;

    public KeyButton(ButtonType kind = ButtonType.Card, float corner = Radius.Card, float lip = 10)
    {
        (_key, Kind) = (new KeyFace(corner, lip), kind);
        Face = new GameObject("Face") { Place = Place.Inset(bottom: lip) };
        Look = new GameObject("Look") { Components = [_key, _wobble], Children = [Face] };
        Refused += ShakeHead;
    }

    public ButtonType Kind
    {
        get;
        set
        {
            field = value;
            if (HasOwner) OnStateChanged();
        }
    }

    /// <summary>In place of those of its <see cref="Kind"/>.</summary>
    public KeyColors? Colors
    {
        get;
        set
        {
            field = value;
            if (HasOwner) OnStateChanged();
        }
    }

    /// <summary>Its sounds and hold time; give a <see cref="ButtonWithLongTapExample"/> to make it repeat while held.</summary>
    public ButtonStateAndSounds Feedback { get => field ??= new(); init; }

    public bool HasShadow { get => _key.HasShadow; set => _key.HasShadow = value; }

    /// <summary>Takes rim and lip away and leaves a face of this colour, for a card that is no button for now.</summary>
    public Gradient? FlatFill { get => _key.FlatFill; set => _key.FlatFill = value; }

    /// <summary>Where its children lie.</summary>
    public GameObject Face { get; }

    /// <summary>What wobbles and shakes, so that the area that answers the pointer stays where it is.</summary>
    protected GameObject Look { get; }

    protected bool LooksDisabled => !Interactable || Kind == ButtonType.Disabled;

    protected override GameObject Body => Face;

    protected override void OnAttached()
    {
        (Feedback.Button, Feedback.Wobble) = (this, _wobble);
        GameObject.Add(Feedback).AddChild(Look).SendToBack();
        OnStateChanged();
    }

    protected override void Activate()
    {
        if (LooksDisabled) ShakeHead();
        base.Activate();
    }

    protected override void OnStateChanged()
    {
        // A card goes dark instead of grey, since what is written on it stays light.
        var disabled = Kind == ButtonType.Card ? ButtonType.Quiet : ButtonType.Disabled;
        _key.Colors = LooksDisabled ? KeyColors.Of(disabled) : Colors ?? KeyColors.Of(Kind);
        _key.IsPointedAt = State == PressState.Hovered && !LooksDisabled;
        if (_isDown == (State == PressState.Pressed && !LooksDisabled)) return;
        _isDown = !_isDown;
        _travel?.Kill();
        _travel = Tween.To(this, () => _key.Depth, Sink, _isDown ? 1 : 0, _isDown ? 0.08f : 0.18f)
            .Eased(_isDown ? Ease.OutQuad : Ease.OutBack).Unscaled();
    }

    private void Sink(float depth)
    {
        var before = _key.Drop;
        _key.Depth = depth;
        Face.Position += new Vector2(0, before - _key.Drop);
    }

    private void ShakeHead()
    {
        _shake?.Complete();
        _shake = Look.Shake();
    }
}
