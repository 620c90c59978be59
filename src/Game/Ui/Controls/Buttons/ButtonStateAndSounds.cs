namespace Game.Ui.Controls.Buttons;

/// <summary>Added to a button's object: plays the sounds and the wobble, and measures how long the button has been held.</summary>
public partial class ButtonStateAndSounds : GameBehaviour, IPointerDownHandler, IPointerUpHandler, IPointerExitHandler
{
    private double _downTime;

    /// <summary>The button on the same object, unless another one is set.</summary>
    public Pressable? Button { get => field ??= HasOwner ? GameObject.Get<Pressable>() : null; set; }

    public CommonSounds ClickSound { get; set; } = CommonSounds.Click;

    public SimpleWobbleAnimation? Wobble { get; set; }

    /// <summary>Shown only while the button is held.</summary>
    public GameObject? PressedOverlay { get; set; }

    public BlurTransitionSimple? BlurTransition { get; set; }

    /// <summary>True once <see cref="TryUseHoldTime"/> has succeeded during this press.</summary>
    public bool ClickContainedHoldEvents { get; private set; }

    public bool Interactable
    {
        get => Button is { Interactable: true };
        set => Button?.Interactable = value;
    }

    public float HoldTime => Down ? (float)(Time.UnscaledElapsed - _downTime) : 0;

    public bool Down
    {
        get;
        protected set
        {
            if (value && !field)
            {
                _downTime = Time.UnscaledElapsed;
                ClickContainedHoldEvents = false;
            }

            PressedOverlay?.Active = value;
            field = value;
        }
    }

    /// <summary>Null when there is no game, as in some scenes of the gallery.</summary>
    [Inject] private ISoundService? Sounds { get; set; }

    /// <summary>Runs the action behind the blur transition, or at once when there is none.</summary>
    public void ClickAnimate(Action? onClicked)
    {
        if (BlurTransition is null) onClicked?.Invoke();
        else BlurTransition.Transition(onClicked);
    }

    /// <summary>Subtracts <paramref name="gap"/> seconds from the hold time, or returns false if fewer have passed.</summary>
    /// <remarks>Call it once a frame: after a long frame, the next calls make up for the missed ones.</remarks>
    public bool TryUseHoldTime(float gap)
    {
        if (!Down || HoldTime < gap) return false;
        ClickContainedHoldEvents = true;
        Play(ClickSound);
        _downTime += gap;
        return true;
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (!Button.IsClickable) return;
        Down = true;
        Play(CommonSounds.PressDown);
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (!Button.IsClickable) return;
        if (Down && !pointer.IsDragging)
        {
            Play(ClickSound);
            Wobble?.WobbleOnClick();
        }

        Down = false;
    }

    public virtual void OnPointerExit(PointerEvent pointer)
    {
        if (Down && Button.IsClickable) Play(CommonSounds.MouseLeave);
        Down = false;
    }

    protected override void OnEnabled() => PressedOverlay?.Active = false;

    // A hidden button gets no OnPointerUp.
    protected override void OnDisabled() => Down = false;

    protected override void Update()
    {
        if (Down) Wobble?.WobbleOnHold();
    }

    private void Play(CommonSounds sound) => Sounds?.PlayOneShot(sound);
}

/// <summary>Tells whether a button would react to a click now.</summary>
internal static class Clickability
{
    extension(Pressable? button)
    {
        public bool IsClickable => button is { IsRunning: true, IsUsable: true };
    }
}
