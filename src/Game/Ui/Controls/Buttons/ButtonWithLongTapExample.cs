namespace Game.Ui.Controls.Buttons;

/// <summary>Feedback for a button that repeats <see cref="LongEvent"/>, faster and faster, while it is held.</summary>
public class ButtonWithLongTapExample : ButtonStateAndSounds
{
    private const float InitialHoldGap = 0.4f;
    private const float GapCoefficient = 0.75f;
    // Slow enough to let go in time, because each repeat can cost money.
    private const float MinGap = 0.1f;

    private float _holdGap = InitialHoldGap;

    public Action? LongEvent { private get; set; }

    protected override void Update()
    {
        // If the button is disabled while held, for example because the money ran out, the click sound must stop.
        if (Down && !Button.IsClickable) Down = false;
        if (!Down) _holdGap = InitialHoldGap;
        if (!TryUseHoldTime(_holdGap)) return;
        _holdGap = Math.Max(_holdGap * GapCoefficient, MinGap);
        LongEvent?.Invoke();
        Wobble?.WobbleOnClick();
    }
}
